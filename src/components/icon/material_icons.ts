// Outlines of Google's Material Icons (Apache License 2.0), drawn in a box of 24 by 24.

/** Parts that many outlines share, by the character that replaces them. Without this the table would be twice as long. */
// biome-ignore format: as a table
const pieces: Record<string, string> = {
  '!': ' 0 0 ', '"': ' 1', '#': ' 2', '%': '.5', '&': '-2', '(': '-1', ')': 'a2#!0', '*': '-.',
  '+': '.4', ',': ' 0', '/': '.2', ':': '.1', ';': '.8', '<': '.3', '=': '.6', '>': '.9',
  '?': '.7', '@': ' 3', B: '.0', D: ' 4', E: '-3', F: '!0', G: '-4', I: 'q/";##h', J: 'zm',
  K: ' 5', N: 'h2', O: ' 6', P: '!1', R: 'M1', U: ')&#v1', W: ',"', X: ' 7', Y: ' 8', Z: 'h1',
  '[': 'v2', ']': '(*45((s+5("(" +5""*45"("', '^': '1"', '_': 'R2#a10"0W!20"0"0F,&0', b: ' 9',
  d: ')#&V', e: 'a1%"%W",E"%"%P,@', f: ')&&', g: '-5', i: '-%', j: '-6', k: 'v&', n: 'h&',
  o: '"2', p: 'c0":>###', r: '(+', u: '*9', w: '*4', x: '2#', y: '*7', '{': 'v1', '|': '*2',
  '}': '"0', '~': 'R9@H5U4I14d5f',
};

/** One line an icon: its names, separated by commas, then a space and its shortened outline. */
const lines = `
10k R0}%Z%v3H10z~M7%"5H6vG%H4%V9h3J5%(q0"("H9%a^P((vGq:u"(H12q1 :""J6%"h(?L16o;V15h(%V9H16[<L17;bZ?l&/@z
10mp R3%XH15v3h(%z~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nzR0K%v6H8%V7H7V5%J6%Kq0"("H13a^P((vGq:u"(N%q1 :""J(@%H17{%h(%z
11mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nzR1K%v6H9%V7H8V5%J5,v6h(%V7H13V5%JiY%H17{%h(%z
123 M7"5H5%vG%H4V9h3J6%(%hEv(Nq1W(V10q0u((H9{%h3{na^F("V15h4%J6 %vGq0u((H15{%h3{n{N{hEV15h3%q1W(
12mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nzR0K%v6H8%V7H7V5%zR5%bn{h3{%H12V9q:u"(NV7hEV5%h3%q1 :""V8q0"("m0KH17{%h(%z
13mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nzR0K%v6H8%V7H7V5%J6%Kq0"("H12V10h3V9nV8NV7hEV5%h3%q1 :""J(@%H17{%h(%z
14mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nzR0K%v6H8%V7H7V5%J7%D%h({%H15V10hEV5%Z%v3H15vEZ%v3ZJ&DH17{%h(%z
15mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nzR0K%v6H8%V7H7V5%zR6%XhE{Nq1 :""{%q0"("H12V10h3V9hEV5%h4%J(XH17{%h(%z
16mp R3%bH15{%h(%z~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nzR0K%v6H8%V7H7V5%J3Oa^P((vGq:u"(h3%V7hE{Nq1 :""{%q0"("J2%#%H17{%h(%z
17mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nzR0K%v6H8%V7H7V5%J5Oh(?L14=XH12V5%h3%a^P""<J%#%H17{%h(%z
18-up-rating R3o%Z%V14H13J0&%Z%{%H13J6-7H5U4I14d5fm-9oH8%vG%H7V9h3J6(q0"("n%a^P((vGq:u"(H15q1 :""z
18mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nzR0K%v6H8%V7H7V5%J6%Kq0"("H13a^P((vGq:u"(N%q1 :""JE,H15V9h(%J0&%H15V6%h(%J2OH17{%h(%z
19mp ~m-7Xh3V9na^P((V6%q:u"(N%q1 :""v4q0"("H12J1%&H15V6%h(%zM7K%h3v6H8%V7H7J5"3h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J6%&%q0"("n{%H14vjh3%q1 :""JE&H17{%h(%z
1k ~m-8%oH9vG%H7%V9h3J7,h(?L14o;V15h(%V9H14[<L15;bZ?l&/@z
1k-plus ~M9"5H7%vG%H6V9h3J4;,L12o;V15h(%V9H12[<L13;bZ?l&/@#/@J5?&%H18V14h(v(%h(%v(H17V10Z{%Z%z
1x-mobiledata M4Xh4{0H6V9H4J11;D?L18?Xn+l(=#;L13Xn<l2;D?E/K<N+l2E<#@<H19z
20mp R4%XH16v3h(%z~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nJ2-8q0"("H14a^P((vGq:u"(N%q1 :""zR0bH8{h3{%H6%V9q:u"(NV7hEV5%H10q1 :""V8q0"("m5%KH17{%h(%z
21mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nzR1bH9{h3{%H7%V9q:u"(NV7hEV5%H11q1 :""V8q0"("m3E%h3v6h(%V7H14J1%Y%H17{%h(%z
22mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nzR0bH8{h3{%H6%V9q:u"(NV7hEV5%H10q1 :""V8q0"("m6%,n{h3{%H13V9q:u"(NV7hEV5%h3%q1 :""V8q0"("m(KH17{%h(%z
23mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nzR0bH8{h3{%H6%V9q:u"(NV7hEV5%H10q1 :""V8q0"("m7%"%q0"("H13V10h3V9nV8NV7hEV5%h3%q1 :""J&@%H17{%h(%z
24mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nzR0bH8{h3{%H6%V9q:u"(NV7hEV5%H10q1 :""V8q0"("m8%"h({%H16V10hEV5%Z%v3H16vEZ%v3ZJEDH17{%h(%z
2k ~m-9b%H8{h3V15H6%k%q:u"(Nv(hEV9H10q1 :""{%q0"("m8#%h(?l(;&/V15H13V9Z%[<L16<bH18l&/@z
2k-plus ~m-9%Y%q0"("n{h3V15H5k%q:u"(Nv(H5V9h3%q1 :""J4;@%(;&/V15H11V9Z%[<L14<bH16l&/@#/@J5?&%h(%V14h(v(%H16v(Z%V10Z{%H20z
2mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nJ&-9%n{h3{%H10V9q:u"(NV7hEV5%h3%q1 :""V8q0"("m2KH17{%h(%z
30fps M2Kv3h6[%H3v3h5V16H2v3h6a3@F@Ev(>AxFY>o##F"1b>V8a3@FEEJ17@v8hGV8J0EhGa3@FE@v8a3@F@@h4a3@F@EV8a3@FEE
30fps-select M4D[h5[H5[h4[H4[h5)#&v(%q:r((%":*^(%V6fJ14,axP##v6axP&#hEaxP&&V6q/(;#&J0#hEv6h3zM5#2H3vgNJ4,H7vgNJ4,nvgNJ8,hjvgh6z
360 R2XC6+8X#b/4#oc0#/4#>4D:3XD?7V20l4GGG[?3cE:5i6g(>g&?3,(B6@B4EYEs8">4Y@c0 ?3r6";9G#%3[B5c3%3y7O&%3OG%8,&?6G+8g(0g
3d-rotation M7%x1+8A10%}%P"%5"3HB5A12oFo#4l=6*03E;1E;1J;9j%2q|9,i2*08a^Pw|4""P|6*37""P*09w7h(<a2B5#B5F"%9#B5q+5:5>6:5%6WB3*15+8*15;3w4c<5|9+2w3%5y2a2<#<F :3(%3##F|3i^;";F(B1y4##F ;9y5##F /9u4q0i4*18u6)i1*69q*31|8y7w3a3=@=F&B2B2qw6:6y9+5*31/8i1=7)*18;5Z<q0|6B9w5cB9|:4|5/5*34s/3*17<8|2<*08+8*08q=, ;9<1/9</9;6, /7*08+9a^P|5<7q*17:5w1/4c|4B9*36B9i8B9H7%{B3h?7q<3, =B7c/7B7<3:3+5/3q:8:6/9+s:<5:%7q0 =2*35>3*35<4u5<3m8%5g>2qw8i(:4y7A4DF"4<6YH12v8N<q;3W%1|7c=8|7;4w3":6y6s%7y3?4(:9q/6y/6(%7vwq0*87|6(%7|7yy5(/m*39@:6q0 =2*14":3tw3;5c|8<5w3+1y1%3qw4:8u9:8hu1V9:2h>7q1B8W=4=9%7=9%7">9zR2,l*66B3@;1@;^<3(<3a10%}%PK>6Y+8Z%A12oFo,
3g-mobiledata M3X[h5[H4[h4[H3[h5)#&v(%q*1r(%(%"+*^%(%V9fJ18Dv4axP&#hgaxP&&V9q/(;#&h5axP##h-7v6h5kn%kz
3k ~m-8"1q0"("H6%v(%h3v(nv(Nv(hEV9H10q1 :""J7"h(?l(;&/V15H13V9Z%[<L16<bH18l&/@z
3k-plus ~M9%"4q0"("H5v(%h3v(H6v(Nv(H5V9h3%q1 :""J6%"h(?l(;&/V15H11V9Z%[<L14<bH16l&/@J4&%h(%V14h(v(%H16v(Z%V10Z{%H20z
3mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nJ(-8q0"("H10V10h3V9nV8NV7hEV5%h3%q1 :""J1@%H17{%h(%z
3p M20#H4B1)&#Lx2l4GZ4d4fm-8Dc1:,# >##su#&#&u&& >&#&m4YH8vi7c0*81+8(%3"/2(;5a7XPK%6,AxP"6"3+3z
4g-mobiledata M9XH7v5H5V7H3v7h4v3NvENkH9J8D[N[hgV9h7fhg)&#v6I5)#&vGz
4g-plus-mobiledata R3"1[N[hGV9h6fhG)&#v6I4)#&vGJ11,nV9n[n[N[NkNzM7XH5v5H3V7H1v7h4v3NvEZkH7z
4k ~m-7}%h(V15H9%v(%hEV9H8v3Z%V9H11v3ZJ6"%h(?l(;&/V15H13V9Z%[<L16<bH18l&/@z
4k-plus ~m-8%}%h(V15H8v(%H5V9Z%v3H8V9Z%v3ZzR6"5h(?l(;&/V15H11V9Z%[<L14<bH16l&/@J4&%h(%V14h(v(%H16v(Z%V10Z{%H20z
4mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3-8%h({%h(%V10hEV5%H11v3Z%vEH14v3ZJ%Y%H14vjh3%q1 :""V16q0"("nJ0G%H17{%h(%z
5g R7"3N[hgV9h7fhg)&#v6I5)#&vGhGzM3"3h5[H3[h5)#&kfH5V9h5V7H3z
5k ~m-8X%H8{Nq1 :""V14q0"("H6%v(%h3v(hEV9H11J7D%h(?l(;&/V15H13V9Z%[<L16<bH18l&/@z
5k-plus ~m-9%X%hE{Nq1 :""V14q0"("H5v(%h3v(H5V9h4%zR6"5h(?l(;&/V15H11V9Z%[<L14<bH16l&/@J4&%h(%V14h(v(%H16v(Z%V10Z{%H20z
5mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nzR4%XhE{Nq1 :""{%q0"("H10V10h3V9hEV5%h4%J1XH17{%h(%z
6-ft-apart M6Oc1:,#u#&su&&&& >&# >###m4@+3c0*81w8(%3(/2(;5a7XFg%6,AxF#b+3V10h8zR8Oc1:,#u#&su&&&& >&# >###m4@+3c0*81w8(%3(/2(;5a7XFg%6,AxF"4b+3V10h8zR9"7kB1L5"5[lEE@E[B1L19"3kl3@J-9#v(H7%a%%Fi%v3c0 /8/2%%%Na%%F %iV20a%%FiiH8V19J("%v%H8viJ8%(%h(v3h(vEh(v(h3Jg,v%Z{h(V22h(vGH14{z
60fps R9Yv8hGV8J0EhGa3@FE@v8a3@F@@h4a3@F@EV8a3@FEEm-9@V5H5a3@FE@v8a3@F@@h3a3@F@EvEa3@FEEH5V8J&Kv3H5vEz
60fps-select R8Ov6hEV6J0&hE)&#v6I3d6fm-7#V4H6)&#v6I3)#&kfH6V6J&D[H6kzM5#2H3vgNJ4,H7vgNJ4,nvgNJ8,hjvgh6z
6k M8o%Z%V14H8z~m-8X%H8{Nq1 :""V14q0"("H7%a^P((vGq:u"(H11J7D%h(?l(;&/V15H13V9Z%[<L16<bH18l&/@z
6k-plus M6%o%H8V14H6%z~m-9%X%hE{Nq1 :""V14q0"("H6a^P((vGq:u"(h3%zR6"5h(?l(;&/V15H11V9Z%[<L14<bH16l&/@J4&%h(%V14h(v(%H16v(Z%V10Z{%H20z
6mp R1%bH13{%h(%z~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J(-7a^P((vGq:u"(h3%V7hE{Nq1 :""{%q0"("J4%XH14vjh3%q1 :""V16q0"("nJ0G%H17{%h(%z
7k R9@H5U4pZ4d5fM9%"5H7?5l1<8G%H6%V9H10a^P >6"/9J8%,h(?5l(?5&/5V15H13V9Z%[/5L16/5bH18l&/5@z
7k-plus ~M8"5H6<l1<G%H5V9h3%a^P""<J8,h(?l(;&/V15H11V9Z%[<L14<bH16l&/@J4&%h(%V14h(v(%H16v(Z%V10Z{%H20z
7mp ~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nJ&%-7h(?L12=XH10V5%h3%a^P""<J2%#%H17{%h(%z
8k M8o%Z%V14H8zM8}Z%{%H8J11-7H5U4I14d5fm-8"1q0"("H7%a^P((vGq:u"(H10q1 :""J7"h(?l(;&/V15H13V9Z%[<L16<bH18l&/@z
8k-plus M6%o%H8V14H6%J0&%H8{%H6%z~M9%"4q0"("H6a^P((vGq:u"(N%q1 :""J6%"h(?l(;&/V15H11V9Z%[<L14<bH16l&/@J4&%h(%V14h(v(%H16v(Z%V10Z{%H20z
8mp R1%bH13{%h(%J0&%H13V8h(%z~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nJ(-8q0"("H11a^P((vGq:u"(N%q1 :""J1@%H17{%h(%z
9k M8}Z%{%H8J11-7H5U4I14d5fm-8"1q0"("H6%v(%h3v(na^P((V10q:u"(H10q1 :""J7"h(?l(;&/V15H13V9Z%[<L16<bH18l&/@z
9k-plus M6%}H8{%H6%z~M9%"4q0"("H5v(%h3v(H6a^P((V10q:u"(N%q1 :""J6%"h(?l(;&/V15H11V9Z%[<L14<bH16l&/@J4&%h(%V14h(v(%H16v(Z%V10Z{%H20z
9mp R1%O%H13V8h(%z~m-7"5%h(%V14h(v3H8vEH7v4%H5%vgq:u"(H11q1 :""J3%,H14vjh3%q1 :""V16q0"("nJ(-8q0"("H10V10h3V9na^P((V6%q:u"(N%q1 :""J1@%H17{%h(%z
abc M2^1h(%vinv3NV13H21{q0"("hEa^P((vGq:u"(h3q1 :""zM8}v5H6%v(%nV15H3vgq:u"(h3q1 :""m(%%nV12NJ7"%q1 :""{q0"("hGV9h4q1 :""{q0"("R^0%v;Nv*8Jx<nv?Nz
ac-unit M22"1hG:7l3/4E/4r1r2L15"1nV9l4=6G=6r2r1L13O:7V2nv4:7L7?6#>3O<4D<4"1b[H9L4<4O<4#>3X?6O:7"1H2[h4:7lE/4@/4"+^+2L9"3N[lG=6D=6"+2"+1L1^7;3V22NvG:7l3/4@/4"+2r1L13"5kNl4=6D=6"+1r2L17;3"3H22z
access-alarm,alarm m22K?2lG=E;6l(/9"%3l4=@;6zM7;8@<9L6=";6L2K?1l1/9"%3zR2%YH11v6l4?5#;5l?5(/3lG&<7zR2DcG>7,-9DB3-9bs4B2bbba9bF,(8m0"6cE;7,-7E:3-7-7s3:3-7X-7s7@:3XXsE:3X-7X
access-alarms m22K?G=E>(<"%D=@>zM7>@+O=">#K?l1<"%zR2%YH11v6l4?#>;(/G&+zR2Dcg,-9D-9bs4bbbbGb-9G-9-9-9m0"6cE>,-7E:-7-7s3:-7X-7X@:XXE:X-7X
access-time,query-builder,schedule _m0"8a8YW",(6YYPW6m%(3H11v6l5<@/?(<G%&?z
access-time-filled _m3<"4?L1^2+V7Nv4=l3?@?z
accessibility Rxc1:,# >##su#&#&u&& >&#&m9Xhj{3nvjnv6H9V9H3V7Z8z
accessibility-new M20%Oc&=1?g=7"-8%"sg;9*3-8%(L3Yc1;6%D ;3O"{3NvjNv6NV9c2*17D:4iO(zR2Oc1:,#u#&su&&&& >&# >###
accessible R0DaxW,D,##W,G,m9bka5=K=PGB7(;3l(/9r3)*61w5l*02*01H13)(:9|6A2B4#B4F}bB9V15ph5v5Nvg%fhEvE+5A8%Y%F"9"3mj:7KA3@W"b"4:7V12:a5KW,K>K>z
accessible-forward R5D%4axW,D,##W,G,R4"7nc0"=5(<5@E@sE(<5EE"<5E@Eka5KW,KKm3E%h(;6l1=7E=7AxF"4>6Xhg/c*81,(%4+7(;7"/L7/2}l1>2%3L9?9bH12l(;3D:c*6"<3<9#>";5#>H17v5Nvg%f
account-balance M4}h3v7H4J6%,h3v7hEzM2"9N0v3H2J15-9h3v7hEJg-9L2O[N0V6z
account-balance-wallet M2^8{axP&#H5axP&&V5axP#&Z4axP##{h-9)&#v8)##J-9&Z0V8H12J4&%e
account-box R9@H5U4pZ4d5fm-7@a3%@%W",X@%@%P,-7m7"3H5v|3c0*62/8(/?6(%8a9>5b>5Po+8,c+8<8?6>7?6"%8z
account-circle _m0Da3%@%W",X@%@%P,-7m0"4a8YPj:&>}}Po/,A8YPo#0
account-tree M22"1V3h-7v3H9V3H2v8h7V8N{0h4v3h7v-8h-7v3nV8Nv3z
ad-units R7"H7U8I10d3fm0"8H7V5Z0zM8Oh8[H8z
adb M5"6a7XWW4,vGH5zR6:2D<7l2:&:*82*83&<#<1a6;1O;1Fj:9,L6="+4l*82;3#:#:A7XFK}{Z4v(a7XF&;8g=3M9bci5,]m6,ci5,]
add R9"3hjv6nvjH5kh6V5Nv6h6z
add-a-photo M3DV1Nv3h3[H5v3H3V6H0V4J3OV7h3V4h7l1;#H21axP##{2axP&#H5axP&&V10J7ba5KW,,(0KKFW0mE/ga3/@/W,O+,@/@/Fj+,
add-alarm,alarm-add M7;8@<9L6=";6L2K?1l1/9"%3zM22K?2lG=E;6l(/9"%3l4=@;6zR2DcG>7,-9DB3-9bs4B2bbba9bF,(8m0"6cE;7,-7E:3-7-7s3:3-7X-7s7@:3XXsE:3X-7Xm1(1nv3H8[h3v3NvEh3khEz
add-alert R0#1axW,D,J8>G/V11c0E/&<jg<j?vya1="=W,E/,v?A7XFK:"1v5;L3"9V20Z8v(zR6"3hEv3nvEH8kh3V8Nv3h3z
add-box R9@H5U4)##Z4d5fm&}hGv4nvGH7kh4V7Nv4h4z
add-business R5"7NvEZkl(gH2l(K[Zv6h9vjh4Jj"H4vGh5zM2DZ5[H2zM20"8vEnv3hE[h3v3NvEh3kz
add-call R8Oh3[hEv3nV8hEV6h3V3NJ2b%q+, ?<t<?V20q0 +*3?ty<q-7,(2gT3Dq0w<yT4@h3%q+, ?<t<?q0">=@=:=*3"l&/#/q2/D<O=O=l2/&/q+w"|"?%@=%
add-card M20DH4U2I10kH4vjZ8V6fm0DH4V6Z6J4b[hEv3nvEhEkh3vENv3z
add-chart M6}Nv7H6J8@Nv4nJGjN{0nJ10,V4nv3hE[h3v3NV9h3V7J&oH4V5Z2V3H4U4I14)#&vgnz
add-circle _m5"1hGv4nvGH7kh4V7Nv4h4z
add-circle-outline R3Xnv4H7[h4v4NvGh4khGJ(ga10}W!20}}F,&0m0"8a8YW",(6YYPW6
add-comment M22DfH4U2I14l4DJgXhGv4nvGH7V9h4V5Nv4h4z
add-home R8"1q1B5,# /9V9l-8j-8O{2h7=8A7XP"8"1m0#a5KWP0KKF,(0m3K%n%V21h(k%H15v(N%V15Z[%H21z
add-home-work R5"1?V11L8Ol-7K{0h5vjh4v6Z?a7XP@<-9<m8"+V3H10[l7K{Zq3,K#:R7XN[nJ6"1a5KW,(0,KKF},mg%@k%H15v(N%V15Z[%H21{n%V21z
add-ic-call M20"5%q(;,E=*6a^F( <l&/#/a15"5Pj=j=l2/&/a^F <(A1^1PY%Dq0u((H4a^F(""7"7F"7"7q1W(vE%q0u((M21OhEV3nv3hE[h3v3NV8h3z
add-link M8"1h8[H8J12:"H22a5KFgghG{>h4c1?,@:"+@:@:M3>oc0(?"+E:@:E:h4V7H7a5KFW0h4v(>H7A3@P@>oR9onv3hE[h3v3NvEh3khEz
add-location Rxa7XF-7Xc0K<X"3X"3s7-7?X(3a7XF-7-7m4YhEv3nvEH8V8h3V5Nv3h3z
add-location-alt M20"v3h3[hEv3nV6hEV4h3V1J-8oc1:,#u#&su&&&& >&# >###m2-9?5V7h3v3N>2qB8%9B8"/,D>8-8"1;-8j;2-8(1;a7>5X>5P}-7>5
add-moderator R3/#2=o#3cg/(<-9j+-9(2V5l9GbDv6l*3#?a6OF-7%bR9#0v3nvEhEkh3vENv3h3[z
add-photo-alternate R9Xv3nV7hEV5h3V2Nv3h3[JEDV8hEV5H5U2I12)#&v-8zM5"9l3G#@@GDKz
add-reaction R8bV7nV2;4A10}F"1>9#a10}W,b%4XJ&%(a1%"%W",@"%"%P,Em-7,a1%"%W",@"%"%P,Em3%b%A5%K%PO;9"4Z0/2A5%K%Po"7%M22@N[n[nV5nV3NV1Nz
add-road M20"8vEnv3hE[h3v3NvEh3kzR8DNv9nzM4DN{6H4J7,Nv4nJ0ONv4nJ0ONv4nz
add-shopping-cart R1bNV6h3V4hEV1nv3H8[h3JGbaxW, B1DAxFX"8m10,axW, B1D##F*01Gm-9;3E/5B3*12>(=3h7+5)"?5(B3l3;6-7B1L19+2Dh*01l(:#&?6KH8%3l*13|7L6:6Olu5&u4&H1[Nl3=X%9(<5#+5Q5"4+7K"5pZ2kH7+2a/5/5P|5|5
add-task M22K:8L10%9"6=lG/4G/4l1+1r1l2;3#;3l10(0zRx0cG+1,-8E%9-8-8s3%9-8Y-8c1%7,@B4+6D/8"/5l1+5r5A10}Fo#C6+8##O+8#os4+8}}}c1?3,@<6w4D?8(/2l(%(%c( +6&:1?2E/8?2m7ghE[h3v3NvEh3khEvEnz
add-to-drive M20#1vEh3khEvEnv3hE[h3v3Jg %H5?axP(;(l&<G:axP,&l6<(1q=*8"?uh4;axP"?"l4%X?a6OF&+*1lE;j=H9=lj<"1#+Dh7>q%"/"+#R3<"5l*3#H7<l*8(<D=-8Z;l2%D%q*8=r"%l&E%L9<"5z
add-to-home-screen R8"H8)&#v3NV5Z0{4H8v(H6v3I10d3fm-8"4NV8H5[h3=L3"5=D+"7l5=g=z
add-to-photos,library-add,my-library-add,queue M4OH2{4I14kH4J16GH8U2I12d4fm(bhGv4nvGH9V9h4V5Nv4h4z
add-to-queue M21@H3U2)##h5[h8kh5d5fm0"4H3V5Z8Jg-7[hEv3nvEH8kh3V7Nv3z
addchart M22K[hEv3nV7hEV5h3V2Nv3JE"4H5V5h6V3H5U4I14)#&vjnJGjv4NvGJGDNV9nJ&,vjH7v6z
adf-scanner R9oh(V4H6v8H5a3@FE@v5N0vga3@FEEmE,H8V6h8J2Kci5,]
adjust,mode-standby _m0"8a8YW",(6YYPW6m3-8a3@W"j,@@PO,
admin-panel-settings R7"1q%W B9V6/7L10%@@O/7v4>1c0D%4@/Y?9X%b;2a9bF"=i5A5>8K>8P"7"1m0#a4DW!8DDF,-8m0"<8c=2W:2%^:2":2si^:2(:2":2(:2i1(:2(:2%(:2":2(:2m0K<7cu3,(?4w6&/4(:7B5y2"%1(B8#/4(B8s2:9<6#/4"B8A2?#?P"7"9?5
adobe R8>7@H5U4pZ3>7d5fm(%9"3>8*1B2n/6a%%Pw6*3l&+6g?4q*04*1*13*07a::F*07B7l(%3@=5q*04:2B7:7lB5B1Z=8q:6, /4:6l?4"=4cB7:5*01<3*16+l*14B1H6?3a<<P|8|8lB2*11@>-9/8cB8|/8*33+9*33N/5q<5B2+9<3l3>2b/8cB7:4B1<1*14<7
ads-click R1?^7>9A5>93K>93POoc0E<1#=9jOjc3/2,K;4#%3K>9K?1l&:*63a3>99@>99W,G;1D;1zM22oc0 <*01=*04>l(>7i9cB1*1B1|1B1*31c0G+2E%8-8-8-8s-8@%8-8Ys3%8YYYc:, /1, <1*01l%9">7c*3B3*6B4uB4cg%2,(0G+8(0(0S6+8#o#s10D+8}}mE?7D/6L22"5l(0El3}l1/6E?7l4/7D/7l1>8(>8z
agriculture R9%oq1+Bx%?6V8fhj/9l(B6(B6"+1r1y1y1E%3@%3?1?^+1r1L13O?1V9axP&#hi4A6OPo"5q0 %*09"h3:4c/5&/5#:4GD+5Gm0"a3%@%W!7@%@%F,-7m0KeM4bh5fH4ci5,( +5("s+5"""m5;3D;2*18w7>3*35a5KF&<1&+3lw;9w6|1+ua5KFE<3*09l<4>1w7:8*35u3a5KF&+3#<1l;9+|1+6uwa5KF*09@<3l>1*34:8+7u3<5a5KF#<1#+3l+*89+6/1w>a5KF@<3B9l*34u1+7*18<5>3a5KF#+3&<1l*89w/1w6>+a5KF B9E<3J&=8@>5a3@W"&<g%5@@P#<K%5
air R4%"7c0"=5(<5@E@sE(<5EENc0 %5+5"""s1w5"(w5(((H2kh9%a3@P@@R9O%a3%@%F-7,NA1%"%W""5%YH2[Z3%A3%@%F"9O%miD%H2[Z6%a1%"%W",@[a3%@%F,-7
airline-seat-flat M22"1[H9V7h9a4DPDDM2"4[h6[h8kh6kJ5:(>a3@F,G/@@FG/,@@F,D/@@FD/,
airline-seat-flat-angled m22/5"4/9*69";9L9/"1?1l2B8g=6Y%6@B9a4DP#+1K:5R%o:4Y"4+8V19h8v(=3L20%2"9l=9(;9(9B2j;6J5;(>4a3@F"+1GA3@FD?D;a3@FrD@@FD"+
airline-seat-individual-suite M7"3c1?,@(<@ES8?XXXsE"+E@"+@@@m12jh-8v7H3V7H1{0N2vja4DFGG
airline-seat-legroom-extra M4oV3H2v9a5KFKKh6kH7a3@PEEm18;3K/4c*38y2(/9u7&B3*63l(B9%E+1j>8)(?9(:2L11bV3H5v8a3@F@@h7l3+1X@?2(?a1%"%F ?&B6
airline-seat-legroom-normal M5oV3H3v9a5KFKKh6kH8a3@PEEm15%OH19v-7fhgV3H6v8a3@F@@h7v7h4%a1%"%W,,E
airline-seat-legroom-reduced M20"9/q0"=(%";H14vEl1GH9a3@PEEV3h6v6h5axP##l&XZ+q1/W="/M5oV3H3v9a5KFKKh4kH8a3@PEE
airline-seat-recline-extra M5<5K=4axPw9&?9##P#?9w9c>=4":2";8+9#?9axP&?9+9R6"9H8>3a3@P&>6&%4L4XH2l1>9b?6A5KFY>4#1H16J/3GhG;8l(B3G:c1%8;9@/8"%4K:5"/2V9>9a6OPG=9(/5L9:4X+7q*35|6y6*38)u9*06h*02a2/7#/7F(;4#=1l1<5K>2A3@Fb;3"8h6;5l3;2@"%(%z
airline-seat-recline-normal M7%9K+1axW"#;4&;3##P&;4#;3M6"6V7H4v9a5KFKKh6kH9a3@PEEm14DB7L14>3"5H11%vE=8a9%b%FK%#:6k:6a6;O;PG=7&B4lr(%5)*69iAxFb/8Xh*03A2/5#/5FXb/5V15a3@F@@h5B7l3%@%z
airline-stops R8/b/C16};"3%"3<"3"7N[H9kNa9bF-9-8V7a1^1P}O<c1:&+@G/D;g%L14Kh7v7z
airlines R3DLx0Z7l3(6J1%}a2%#%P,ga2%#%P,K
airplane-ticket M20:9DH4)(>9#v4AxP#"4v4pZ6d6c0(:*81&(;1&m&+6b<-8;6#<6(=6&;8>3|5"/6>9#<9*64&+G:6"+*38DB1@?4#+4*65a>7>7P":8=8""P*69":9
airplanemode-active,airplanemode-on,local-airport M22"6kl-8%gV3%a1%"%W,E,V9L2"4[l8%&%V19L8#0%V22l4(D"v(%L13%"9vg%z
airplanemode-inactive,airplanemode-off R0%X=7V3%a1%"%W"@,V9l8%K[lG+9(<2J9/8"4>4"+1r1-7=9-7?E>4E>4j?5j?5r2"+1O<8O<8L2"4[l8%&%V19L8#0%V22l4(D"v(%L13%"9k=7z
airplay M6#2Z2ljjzM21@H3U2I4kH3V5Z8{2hG[h4d5f
airport-shuttle R7KH3)&#v9Na3@FO,h5%a3@FO,H23vgzM3"1V7h4v4J3O%em7j%H9V7h4J4%O%eR5"1V7Zl4Dz
alarm-off R2Oa7XPO%7b+l1%2"%2A9bF#^3a9bF-9-9bbFE>2>1L9=O+3A7XPoOm10|8G=E;6(/9"%3D=@;6zM2>x/9"=5@%7#>8D>l(:1>3"+2"+2":1u4;;A9bF@"3a9bF"4;9O;l2/#/"/7(/7L3;9@/7J13%5"6:a7XP-9;6-9;6zM8B2@/8O=";6l*86?^+2"+2z
alarm-on m22K?2lG=E;6l(/9"%3l4=@;6zM7;8@<9L6=";6L2K?1l1/9"%3zR2DcG>7,-9DB3-9bs4B2bbba9bF,(8m0"6cE;7,-7E:3-7-7s3:3-7X-7s7@:3XXsE:3X-7Xmr6g+7L8+^2+l(B6"B6l3:8@:8l6jl(B6(B6z
album RxC6+8##O+8#os4+8}}}s10G+8}(0S17%xo#m0"4%c&+9,G%&B1G%G%S9%1X%oX%s4%#B1D%D%s&B1D%G%D%m0g%ci5,( +5("s+5"""s1w5"(sw5(((
align-horizontal-center R1#Nv5h8v3h-8v4h5v3hgv5nvgH6vEh5vGH3V7h8z
align-horizontal-left M4#2H2V2NzM22XH6v3Z6JjXH6v3Z0z
align-horizontal-right M20#N[0nzM2}Z6V7H2J6XZ0vEH8z
align-vertical-bottom M2x2H2kN0zR0#H7{6h3J7OhE{0h3z
align-vertical-center M22"1hgV6hEv5hGV3H7v8H1;[H7v8h3v-8h4v5h3vgh5z
align-vertical-top M2x[H2V2zM7#2h3V6H7J7jh3V6hEz
all-inbox R9@H5)&#v7I14d5fm0OhGc0"=r@E@sErEEH5V5Z4JGXh6v3axP&#H5axP&&vEh6a3@W,O,
all-inclusive R8=O=q&/,E;"=L12}?}%ol&?#+q("&+"a3+@+W"#+g;l1/""%(<(<(:a5KFE;(=C2+O=,bW2s2+K+K+K+q2/,@;(%l2;&="%(<#?&+q1(#+(a3+@+W"&+K;l(/((%"<"<":a5KF@;"=c3,K+&+K+g+s&+g+g+g+
all-out m16/1D:6l4DvGJ4olGDh4J(2DlGGv4JG(2l4GhGJ12>5u5c&?3&?3-7:7&?3-9>,s&?3X:7,b>s7:7#?3b>,s2?3-7:6,-9>m(:Y;c&:3#:3g%7#:3-7?,s&:3g%7,-7?s5%7&:3X?,s2:3K%7,X?
alt-route m9;"1/r"+a7XP(;El2wq+"/"/#R1OX#@Oh3l/#/#iL8OJ10,GGGDh3c*1@?(<D;&%K>q*8=(%"%iy(:(/lr"+c>>"%"%"%@+v5Nvgc0& ?&?";E="+(<@&;@/-7+z
alternate-email Rxa10}F,#0h5khgcG<4,-8E=6-8-8s3=6-8Y-8Y@=6YY{+3c0 ?9y^%7(%"%7s(%y8(%(%7V12a5KW,r6@%3A3?@?F"8%"7c1>7,@%(=@%E%7V12A10}Fo#m0"3a3@W",j@@P,O
amp-stories M7DZ0{5H7zM3ON{1H3J16,N{1nz
analytics ~M9"7H7vgNJ4,nvENJ0gnkNJ4KnV7Nz
anchor m17"5"%5"%5cu6"=9E<3@B4g%5@<7V11h3V9hEV7;2C14:6X+"5O<"5Kc0(=5(<5EEES9@<5bKc0"<;4#+##;2V9H8[h3v8>2c&/2*33G%9(=8g%5E<7L7"5lGEv3c0@;8D>2XbXs9E:2b-7vEzR2Dc%5W +5""sw5"("(w5(( +5("(
android m17=b+8";4E:8a=4=4F|6*85=4=4F*83/2l(;8@/4a11%"1%F-8>4,L5=5K=7a=4=4F*87|=4=4F|2;3L6+b+8A10;};F""8N2a10;};Fg+-8%2M7"5/5a1/5"/5W",&%"/5"/5P,#%m10,a1/5"/5W",&%"/5"/5P,#%
animation R5#a7XFj/2@?8XXFE@A7XF#"5a7XF"3/2@/2XXF@EA7XF#2ba7XF-7-7M9#0a5KPG-8XXFXXc*84=3(;8"E"m3Ea5KPG-8XXFXXc*84=3(;8"E"m4?E<q*8<(?<a5KPG?j?Q11:XoXa5KPD?O?R9oa7XF-7-7KKPXX
announcement M20#H4U8l4GZ4d4fm-7bnV5NJ0DnkNz
aod R7"H7U8I10d3fm0"7H7V6Z0J-9-8h8{%H8J1@h6{%H9z
apartment R7"1V3H7v4H3{4h8vGNv4h8V11zM7"9H5kNJ0GH5kNJ0GH5V9NJ4DH9kNJ0GH9V9NJ0GH9V5NJ4YnkNJ0GnV9NJ0GnV5NJ4onkNJ0GnkNz
api m14o&#&&#&J&j#:#:#%&%L12"X+K=l2%#%JjO#:&:&%&%L^2l4=D=#%&%J12,&:#:#%#%L23olG=G=&%#%JjO&:&:&%#%L1x3l4=G=&%&%z
app-blocking R8Ya4DW!8DDF,-8m&%DA2%#%P"8b%l1/<E+@<q*3i*3(:m2%#%q*6,(:*3l3<E<q<%<":a2%#%P&%#%R7"8H7V6Z0{NV3fH7U8I10)#&vGnz
app-registration R0Dh4v4hGzM4"6h4v4H4J0jh4v4H4J0jh4v4H4J10Y+2V10hGv4N+2J6;8(:3(:7(:7a++Fi8,l*88;8L20o?5l;8*88a++F,i8R^8/5V20Z?5l6=7j=7(?5(?5zR6Dh4v4hGz
app-settings-alt m21;^2?4*82*63v|2l;*63c:6*12/*34:i1l*85r8a++F*35|q*08,*15B3lu5<8*19*11*15(B1a++Fw*36h(?1a++Fw<4l*14"B1*1B5*09B6u5*38a++Fi:7l*85"+8c*1:7*06<9:%1l;=3v/3l*8=3a++F*1%1l;5"+8q:2/<5/B8, :5*03l>5*37/:1:5"B1cB3//<4+<4Z?1a++F +*34l:5(B1:*05B9*06>5<8a++F %*17l;5r8a++F*1i1R8"3%eR7"7Nv4axP&#H7axP&&V3c0(:>&#&Z0axP##v4nV6H7{2Z0z
app-shortcut R7"8H7V6Z0{NV3fH7U8pZ0)#&vGnJ3<8-8<8L2^1l=2(<8L23bl(<8*62L21Xl*62"<8L19bzR6Yl(/5#?5L12ol2?5"/5L16"6l1/5&?5L20ol&?5(/5J5K*62"<8L19"5l1<8=2L2^7l=2(<8L23"5l(<8*62z
apple R7B5#0/8cu8>5&B5;EB8<5a4DFE/4,cr4=2&/+4EB6*35C2?9"5/5@%1X%9bB5X<1c1<5B7#/9?4@B8;":8|4#<1u3@%7*84q2/7:8@+";a3>6@>6F +8X:3}}P&%4DB9zR2B3X/5A4:D:P"5?7@c/9#%8&<4D%E?4D/5
approval M4"6v6Z6vjfH6)&#m14#H6kZ2zRxa5KFgKl5XK-7a5KFggm0bL9Xa3@W"O,z
apps M4Yh4V4H4J6oh4vGhGJj,h4vGH4J0jh4vGH4J6,h4vGhGJ6(0v4h4V4JjDh4V4hGJ6Oh4vGhGJ0Oh4vGhGz
apps-outage M4Yh4V4H4J6oh4vGhGJj,h4vGH4J0jh4vGH4J6,h4vGhGJ6Oh4vGhGJ3&0a5KWP0KKF,(0m%Yh(V7ZJ0&h(V2ZzR6"4h4kh(q(%,EyzR0Dv4N?a7XP*6Gz
architecture M6<6"8?8O=1#1l1=2(%4#?7-7=a4DP(?7u8J8+1-7>qy5?2(?7>8l2?7X=L17<9#1l/6&/2zR5Yc0(<*84&+&&;2V3n[:8A3@WW5YmE"ci5,]
archive m20%K/r(=Q18;@"8@H6qy,(/=L3%K/AxF@O%V19I14d6%q0*8i(<R2"7%O%oH10kh4[h3%zM5:KODZ2l^z
area-chart M3"3v7Z8v(%l-9-7L8"7J0jD@K-7KDh4v9l-9+-7<GK+L3}+z
arrow-back M20"1H7;l5=g=L12Dl-8YYY"+rL7;"3H20z
arrow-back-ios R1=7@;7L9>#:L0ol9>b>l1?7(?7L3%4oz
arrow-back-ios-new R7;@;"6#Ool10}";(;L9%oz
arrow-circle-down R2Da8YW"W6YYP,(6m0&a10}W!20}}F,&0m^0V8nv4H8l4DDGz
arrow-circle-left M2oa10}W,#0W0}F&0,m10(h4[hGv3lGGDGz
arrow-circle-right M22oa10}W,&0W0}F#0,m(0"H8kh4V8l4DGDz
arrow-circle-up Rx0a8YW",(6YYPW6m0#a10}W,,&0}}F,#0m((0v4NvGh3lGGGDz
arrow-downward m20orrg=K=V4n{2/lg=g=L4ol8Yz
arrow-drop-down m7}l5Kl5gz
arrow-drop-down-circle _m0oGGh8z
arrow-drop-up m7"4l5gl5Kz
arrow-forward m12Dr"+K=K=H4[Z2/lg=K=L1x0l8-8z
arrow-forward-ios M6/#0/Y#2l10(0L8#O/@;l8<Y/z
arrow-left m14XgKKKz
arrow-outward M6O[h8=L5"7=O+"9"6b+V18NV6z
arrow-right m10"7Kgggz
arrow-right-alt R6"1H4[Z2v3l4GGGz
arrow-upward m4o"+"+L11X;V20NV7;l5=K=L20ol-8-8z
art-track M22"3h-8kh8J0jh-8[h8J-8}h8kh-8J&-8v6axP&#H4axP&&V9q/(;#&h6axP##m(%O&/E(;#<(/(=L3%"5z
article ~mg"4H7kh7J3GH7kZ0J0GH7V7Z0z
aspect-ratio R9onv3hE[h5zM7bh3V7H5v5NJ14jH3U4I18d5fm0"6H3V5Z8z
assessment,insert-chart,poll ~M9"7H7v-7NJ4,nV7NJ4,nvGNz
assignment R9@hG:8C14+";4"3<"o"s&+;4&;xH5U4pZ4d5fm-7,c%5W +5""sw5"("(w5(( +5("(m2"4H7kh7J3GH7kZ0J0GH7V7Z0z
assignment-add R8o>8q(<6,&%1=8t(;3";3*68#%1=8#%^;3";3#%1=8#%1*68";3(;3=8&%1*68&%1(;3(;3&%1*68m3D%{B4n+8V21h(B4k+8H15v(B4N+8V15ZB4[+8zM6>8"5h4=9q%6(:7"+6&B2H6>8v(>6H18q;W%5:6t1+5+9V5B2q0*85i9r3Q19;3@"8>8@hG:7q*33*89(B8r5Q12>8>8o >8t(?3%7T9:9@H5B2q*85,r3%9Q3D:7@KB2{3>6q0 ;5%9"+3%8%9"+3%9h6=5q*33yw9r5T11B2"8q0w7B4u8H6>8zRx?7q<3, %4/1t/1%4q0 /8|1%1|1/4i4/4ti4|4|1i1q0*33/1i4t%4|1M6>8bV6>8Z0B4V9z
assignment-ind R9@hG:8C14+";4"3<"o"s&+;4&;xH5U4pZ4d5fm-7,c%5W +5""sw5"("(w5(( +5("(m0Da3@W",O@@P,jm6oH6vrc0&DE:OE:s6":O@:z
assignment-late R9@hG:8C14+";4"3<"o"s&+;4&;xH5U4pZ4d5fmj"5nkNJ0GnV8NJ(-9ci5,]
assignment-return R9@hG:8C14+";4"3<"o"s&+;4&;xH5U4pZ4d5fm-7,c%5W +5""sw5"("(w5(( +5("(m4ohGv3lggKgv3h4z
assignment-returned R9@hG:8C14+";4"3<"o"s&+;4&;xH5U4pZ4d5fm-7,c%5W +5""sw5"("(w5(( +5("(m0"5ggh3V9h4v4h3z
assignment-turned-in R9@hG:8C14+";4"3<"o"s&+;4&;xH5U4pZ4d5fm-7,c%5W +5""sw5"("(w5(( +5("(m&"4GG"+1r1L10"4:7l6%9j%9L18bz
assist-walker R0%D%axW,D,##W,G,m9/7"3/2*64j<7A1%"%F"7=4}H16a5+K+PE?6r4l&(>8AxFY;3O)r1%9L4B8b>1)|1#:3l1+3#;E:5DB5"%7"/4L7+"5+l*17(<6?7?1V20Nvj:2l&:2&:x<6&<6c>4>4"?2";2@%9#<2L13#0Z%l+1E%h3:8l:4"/2a1%"%WW%4,R5B9"5l+1E%Nl+1@%z
assistant R9#H5U4I4l3@@Eh4d4fmg:}>L12"7l(>G:L6"1l4:(>L12Kl1>D:L18"1z
assistant-direction R4}H9q(,("v4NvEh4[%l3%E%L14X%J&-9C5>""K>"os4>"^^^1G>"1(1S18:"o"m7?"1=-7/X/a^P(:,l-7/-7/a^P,(/l7/-7/a^P":,l7/X/q=%W/
assistant-navigation m12"5+@="=<wL12XlGb=++zM4/D/Q7%"o"t7;@/Q23X%#3otE/X;Q16=#3o#3t-7;E/T^2t3/-7;
assistant-photo,flag R4+OL14DH5{7Nv-7h5=l+#h7V6z
assured-workload M5}Nv7H5J6,Nv7nJ11GL12"#O[N0zM2"9[Z2+lw&J17j?V10nv3<J^?G#[=c0#%"?D;DK+#<*6DEDg+V16JyX&&"(" >#+&+""z
atm M8b{%N<V15Z+vG%H14V9zM6bH3a^F("v5Z%v(%NV15H7vgq0u((mi@nv(%NzM21bhG%a^F("v5H17vG%ZV14Z%vE%ZV15H22vgq0u((
attach-email M2^0V4fH3)(>9#L^6pZ1vga3@P@EJ(0"L3OV4l8KYg[J10@v4c0":u#&#s&u&&vG%c0|8/2i%is%/2%%V18NvG%a2%#%Fg,V18a4DW,Y,vGz
attach-file R6%O{1%a4DW"-8,V5a2%#%PK,{0%c0 %5w5"("s(w5((V6H10v9%a2%#%FK,V5a4DW,-8,{2%a5%K%WW1,V6z
attach-money R1;}>c&<*6E(/E&:q0(;#?(>Q14X:"4bN/A4DF"3K/V3hE[/c& +E%"=E%@=,#<#@+D?D:#%=@"%@#+, ?i";&?";&,&>(E&:H6<c:#/";@+@?@;V21h3k:c2w@%(%@%E=,&;&+E;G?G+
attachment M2o%A5%K%PX%XH18a4DW",YH9%a2%#%P,gH17[H9+1ci5,i5"WH18c1:,#u#&su&&&H7%a3%@%F,XH17[H7%A5%K%P#o%
attractions R0+3"8?5axP@:3,q%8*13":2*36lr2E:8a3%@%P&%6*02lr3@:9q%7/4":6<7M5:5}a7XF B8D##P"=7#?8q++1;7?6l1%2E<9a3+@+Py5&:3c0(;9"%5E+1@+6E+1s3+6"%3@+6@+1c0 ;2|9"%7y8#:6l1%@<5q+8*36>y9AxP"8?2"4a7XF B9GBx#P(=(##P*03(>5XXFE+4&B5">9">9PE+8B1XXFE+4#B3AxPO;bc*35=2u9>7(=5"m(<w2axP">8E+3Y%Y%PD:8&+2C10:5#?5}>9#o#s1;5?5">8"?3a8+Y+PD:8#+x#P#+9;5##Pi1#%8Y+Y+P,D;4##P(>8@+3q*6=4(<4":5l1<4@H16<lu7&:7q*65/7(<4+4c*14>8u8"?3(>9"?3s(;5y5(>8(?3a9bP(<8w6L7=6#2H5?8l1<6EB3a9bP(<(:x#P(>9E+3Y+Y+P,G;4
attribution R2Y%cu1,&?5+6&?5"<8v4=2Z%V19N%vG%Z%V9;8c0u1(;4(<8&?5(<8RxC6+7##O+7#os4+7}}}s10G+8}(0S17%xo#m0"8cG+2,-8E%8-8-8s3%8-8Y-8s8@%8YYsE%8Y-8YR0%O%a1%"%W,@,a1%"%W, E,
audio-file R4#H6)(>9#L4#0)">9#H18d8J2"1hEv3?5a2/5#/5W"((;7V11h4JEGV3%L18%bz
audiotrack R2@v9/8a4DF(%|8D%D%W,D+5KH15V6h4V3z
auto-awesome m19bl1/5&?5L23Kl&?5(/5L19"l(/5#?5L15Kl2?5"/5J-7%%L9DL6%b%L^2l5%#%L9#0l2%g%L17ozR9"5l(/5#?5L15"9l2?5"/5L19#3l1/5&?5L23"9l&?5(/5z
auto-awesome-mosaic M3K{4)##h6V3H5)&#m16&hjv8h8V5fmj"8h6)#&vjh-8z
auto-awesome-motion R4#H4U0NV4Z0J4DH8U0NV8Z0J2Dh-8)&#v8)##h8)#&v-8f
auto-delete R5#hE%l((hgl("H1[Z4J1Xq(B5,& /9V5H2{2ph5=8A7XF#3"6a7XF-7-7m0oa5KW",(0KKPW0m%-9H15v5l3=#:;(/&>(?z
auto-fix-high M7%K=}XY=D%}#X%@+K#l1+#%L5XJ12b;L17"4l1+#%L17"9l2%rL22"9lr&%L22"4zM2xl&%"+L17#l1+#%L17Xl2%rL22Xlr&%J-7=K<a^Fr,L1<"9a^FW+l2<#<q?="+,l11?(1=a^F,(%J(K%&/&:#%&%##:z
auto-fix-normal m2x&%"+L17#l1+#%L17Xl2%rL22Xlr&%J-7=K<a^Fr,L1<"9a^FW+l2<#<q?="+,l11?(1=a^F,(%J(K%&/&:#%&%##:z
auto-fix-off m23"&%"+L18"l1+#%L18Ol2%rL23Olr&%J-8<O/##:&+#%>;#%&=a^F,rl&<&<a^Fr,l&=#%;;J*8O?L10}@<@<#D%l6>O>L2<"8a^FW+l2<#<q?="+,l6=j=O>O>"/(<z
auto-graph R4B6b>4obl2B6u4L15Ol>4#B6L18bl&B6>4L15ozM4"4l>4&B6L7"1l&B6u4L4Ylu4#B6L^1l2B6>4J4%g"B9&+1L12K%b%9D+1Y%#X+1D+1KK%l2+^B9JG"1%OjB1DDL23Y>3lr1r1-7B9X>7GGL3"9z
auto-mode R9B3@%6A1^1F"3"B5[B1c1?3:9@<1;8D=^>2zR1@B6V1B5c&/9/G<6":2jB3#%1l1+2"+2A9bP"1@B6M4>8O<9@%6D>7A1^1F"B5"1NB1a9bP">2G=1M20>4"1NB1a1^1F&%1jB3lr2"+2A9bP#0>4"1M7ol3+4"%6L12"7l1%6E+4L17olE+4(%6L12Xl(%6@+4J5ba9bP-7+6GH7kH1v6Nk?a10>6}>6F"9+4&;6l(>6w5A9bPo#1
auto-stories m19"gK{1l5G%zRO{4=5c0 /5/5%%%:, :5*05/5*05A12oPO%#0c1>5,DB5+K%"%V6cr5(:E%5(%g%(%S2+5D>"Om22"3%V6a7XF&({3%c(:*35&<iE%i(?,G:5=5g%"%[c1<5*85@;(%K%(%"=5,@<5<D?5"B5:B5:5B5/5B5/5, %|5%iz
autofps-select m12O<(#>NzM3"7Nv5H3J9&a6OW,,(2OOFW2m*6(0Z/l2=XH14l*6(;n;L10oH8?zM7"7Nv5H7J4,Nv5nJ4,h6v5hjz
autorenew R2Ov3l4GGGv3a8YFj;o<l1%(%A6OPOoa6OPOjm6;"?(%"%q="<?#;a6OPjOvElGDDDvEa8YFO;(2<
av-timer R^7c0 %5+5"""s1w5"(w5(((( +5("m0(4v4NV5B8a7XW"j+x%L12"3l1+1r1j;j;vB2A9bFo#1a9bF,(8J7bc0i5w5(((s( +5(" +5""""w5"(M6oc0 %5+5"""s1w5"(w5(((( +5("
baby-changing-station R4Y[hEL8<1Y;2Xo?5V22H3V12l1%8G=3AxPX<O:8l4:5";3zM8"c(:,& >&#s>####u#&u&&&m^8Z2kH9J10%Ea1%"%W,,E"%"%F,@R3oa^F((H9[N{pN)#&vEn[nz
back-hand R3#4a8YP-7+gB2lEB3-7=1a^P"/4(<2l?9/6axP"/4":6L7/5"5H8V3/5a1/5"/5P#%,V12ZV1/5a1/5"/5P#%,V12ZV2?5a1/5"/5P#%,V12ZV5?5a1/5"/5P#%,V16a8YP-8Y
backpack M20Y{2axP&#H6axP&&V8a4DP@E>V2h3[h4V2h3[:c1?%@#@@>M6o[Z0[NvGz
backspace M22@H7q(,(=>L0ol5+Y:q?;"=>Z5d5fmEo=L17="7"4"3+}+"7b"5=l3=E=L9Y+}+Xl3=@=L17=X"9Y+"5+oz
backup,cloud-upload R9<5}B4A7+9X+9FoDC9:1DO=K=4K<5YB4A5>94K>94FW4c0@<1#=9OOOZ3c2?6,K&/4Kgc0&=4&B5G?8G=5G>6R4"3v4hGvGH7l5gl5Kz
backup-table M20O{4H6[Z4d6JGGH4U2I12d4fM9"6H4vgh5J7,hgvgh5J0-7H4V4Z2z
badge M20XhgV4fn)&#v3H4U1I16d9fM9oa1%"%W",@"%"%P,Em3OH6vyc0(#(=@(=s3 =@"=J1-9nV4NJ5X%hGV15h4J0EhGV12h4z
bakery-dining R9/8"6<4"7+6"5l>6(?8a>4>4P"=,l;^/6c:9</1=8B6"l|2+7a>4>4P(<9<9m(4%6,a>5>5P(<9*38l|3w7c*15*32*13yB6(l;1(/6a>4>4P"=,L6%4"5J10=4j>7cB9*68?3(B6"/7y5l1%9>c+6/6=3>1<6"+1L16%"5h(;Jj?3,L9<"5H7%l&B9GB8c|7i*1(:5<6r1l1%9uc%3*3":8B8"/7?6R3;"5hE=ly4j;8c*07i9<5(:2;8(:2h3<c%3, >4%3;8":2z
balance R3X;3c;5*3"%3u8";3(;3H18lEXc0"=6"%7@@%@s3%(<4@%ElE-7NV4hj:7cw1(:7(%2&&;3&s&+2;3&;3#H3[NlEXc0"=6"%7@@%@S9"4=6b"3L6Oh3:7c<;5>8"%3";3";3V19H2[N0kh-9zM20<7"3hE?4l1;7G<6J(3,H3=3L5%Y=4zR2Oci5,]
balcony R0}[H8kJ6#kn[J5#v8H3v-8ZvGa8YW""6,v4zM7"6H5v4NJ4,H9v4NJ0(1>2A6OFO}v4h5zR3"4h5vGa6OFgg>2Jxnv4NJ4,nv4Nz
ballot R3b%h5khgJ0Xh5khgJ6D%H5axP&&V5q/(;#&Z4axP##{4axP&#M6"1h5V6H6J1Gh3v3H7zM6"8h5vgH6J1Gh3v3H7z
bar-chart M4bh4{1H4J12Dh4v7hGJj-9h4{6hGz
barcode-reader M23B2X/7{%hGB4v(%zR8>8Ol3=6(=4L21>8@lE="=4J3=6K=3E=6(=5*6"+1@="%9J(1>5"<5h<3q<7, =8<1<<<?3{>6q0 +3*3?3*31<1*68<1H9=6ly5#?6q|8>9(:^=*82=(;=w2,*8*09y9*19(<3y7ty5(<4q|1y5*03(%5l1;3j?9q*84i6(<8r6T3YB2q0(:3%4&B4t1+5r6q>2i4">9i4H15q?5W/7+5%1+5=8":2:6=8*17"<4l(>7@>9q|8%1y7;2t(B6<nB1z
batch-prediction R7YH7U0pZ0d10fmGo%nV19NJ0&%nc0(%&%E&%ga3%@%PX,c0#&%@%&%Km5(1%H6C6K=7O=7KX%Kh9c;3W%=7"%"%m(EH7C7#=7X=7#Y%#h7c;3W%=7"%"%
bathroom M20#H4U6pZ6d4fM9"8ci5,]m0Eci5,]m3@ci5,]m0Eci5,]m3@ci5,]m0Eci5,]m2EH7v(a5KP},z
bathtub M5XaxW,D,##W,G,m15OV4;3a2;3#;3FG;3&l(/5"/5)i1*08q*6B1(B8<2l2?6#?6) /5(%9l1/5(/5a;3;3P"+1%9V13hj;5a5KP*82y2lr(%5)*69iA2/5#/5FKo/5V13H2v6pa^F""Z4a^F"(##F#&vjz
battery-0-bar R7K{6q0"("H8a^P((V5q:u"(NV2h4[Nq1 :""m&"H9{4h6z
battery-1-bar R7K{6q0"("H8a^P((V5q:u"(NV2h4[Nq1 :""m&"H9{2h6z
battery-2-bar R7K{6q0"("H8a^P((V5q:u"(NV2h4[Nq1 :""m&"H9{0h6z
battery-3-bar R7K{6q0"("H8a^P((V5q:u"(NV2h4[Nq1 :""m&"H9v8h6z
battery-4-bar R7K{6q0"("H8a^P((V5q:u"(NV2h4[Nq1 :""m&"H9v6h6z
battery-5-bar R7K{6q0"("H8a^P((V5q:u"(NV2h4[Nq1 :""m&"H9v4h6z
battery-6-bar R7K{6q0"("H8a^P((V5q:u"(NV2h4[Nq1 :""m&"H9[h6z
battery-alert R5?DH14V2hG[H8<Q7:D:XK<{5+q:"/"<"<h7+q1/*^<(<V5<q*1(/(<(<R3"8nkNJ0GnV9Nz
battery-charging-full R5?DH14V2hG[H8<Q7:D:XK<{5+q:"/"<"<h7+q1/*^<(<V5<q*1(/(<(<R1#0vg%H9L13Xv5%Nz
battery-full,battery-std R5?DH14V2hG[H8<Q7:D:XK<{5+q:"/"<"<h7+q1/*^<(<V5<q*1(/(<(<
battery-saver R6DnV2hG[H8a^F("{6q:"""h8q1W(V5q0u((m(}n[nkH9kNkN[Nz
battery-unknown R5=7DH14V2hG[H8<3C7=DXD=XK<3{5<3C7#1+X=#2Y<3#2h7<3c?4W<4*6"<4(<3V5<3C17D="6+D"5=7Dm&?2"3>5h(>v(>Z>J1<5g/6s*38+2*67?1cw8+8*83":5*83"=h(=c0*83+6(%2>3&l>3u4A1%"%Fob%c*83,(%=7(%"%H9a3@W"O,c0 =6|7"/6y"=9
beach-access m13:3"4%6"+3r3L2^9%7"9%7#1J4/9g?3#;6&;6a10:}:F(4<*02c3>3(<Y<1|5"1+4#;8M5>5K>8a10:}:F B2"4<l2;6&;6A11/"1/PK>5K>8mB2*02*01B1c*38@B^:7O;8D<}B2l5?3g?3cE:3E:3-7B1G=8(0B2G<
bed M2^0;V8a3@FEEhGa3@F& ;@@F&*8H6a3@FE@[;A3@F#"3v6NkZ6[Nvja3@F(&/R4Xh4q1 :""[hjV8q:u"(M5Yq:u"(h4q1 :""[H5z
bedroom-baby M20#H4U6pZ6d4fm-8"6a9;b;P-7&>l1B6(B6a8YF":>2L8"3%V9%1l(%5>9u5(L7X?6OXh3=5l1?3@H17{h([%l;4"+6a9bF":u2L19"5:a9;b;P-7#>m2=9E?6a7?X?Pg+,l*8^+1*03B6q1=5?8@%3?9c1;8B1#+5|8@%5y9l*03*06z
bedroom-child M9Y%h6[H9J6=@%H8+a^Fu>V14h9v(:a^FuuM20#H4U6I16d4fm&"5h(%v(%h-9V17H6vG:q0(="%&/V9q/(;#&h5axP##{?q1+="%#/z
bedroom-parent R6%oh-9a^F("{Z1v(a^F((M7/5Y%h4[hGJ5%,h4[hGzM20#H4U6pZ6d4fm("5h(%v(%h(1V17H5vE;3c0*66/5(/6=5(?2V9c0(:>&#&H11q%7B^ <2+3*3^*32h3<5axP##[+5c++6=5"B6=5"?2z
bedtime R2<4#B2C6%9";xO+xoc0K%2D+8}}}c3?1,O>3&B2Y=6gB2c-7%1|5(2B9-8+3-8<2(4>6
bedtime-off M21:9#1:9#;1#;^<9D/2l2/7#/7A10}F#oa10}F"5%1Y<4l2/7#/7zR2<4#B2c&:8*07G:9%5g;5"=4l4%9D%9a9;b;P"/6j/3
beenhere R9"H5U3q0" >"=L1x3l8:g+q;*6>(?V3fm-9"5gg"+r@=@=X=-7=L19Xz
bento R6"1V5h4axP##v4J4Y)#&vGhjv6zR4K{4H4axP&&V7q/(;#&JG%Xa1%"%W,EW%"%F@,
bike-scooter R0"4h?4L8;2K%6AxFO;7DH3[h3;7l1+2O/5h*01A6OFDB9"7H0[h6v(a4DPDGm9jh*82l(<5E=9AxF"4>6@H11[h3>6l1:@H10+l+6#H15a5KFu#n?9l+6#N<3a4>D>FD=5@>9K:K:FK/5gC24}/#1;Y"9Ym0Yc(=8,E(<2EE,u3+1(?3"B5&/8l>6#=4";8*68u7&=7B9*01c1=8,@"<2@@s(<3@EB1@m-9(a3@W!6@@F,jm0Dci5,]
biotech M7"9)&#Z4fhGkh3)#&h-8a3@P(%4g%6#%#%P*37&B6A5KFKoa5KFKK[J3%6(3+9a2%#%P"%9D<6l%9"=2>4*34<4>4";8*68*34u4>4*34&?4-7%3u4<4*34u4(;8=8<4>4u4<5zM9Ya1%"%W,@W%"%W,E,
blender R6:3"5:3"8@hGV2hG{H5)&#v4pN/3l=4D:3A5KFO"9{ph8)#&v(c0(%7y4&>5(;7E;7M5bV5Z<1l=2DJ7}ci5,]m2/9gH9?2L8<3Kh7<4z
blind M9%@%axW,D,##W,G,m2=3@=2)*8*85##F(>3*03v*01L4b<V14NvE%4l1%*85Q7B^1/7X"3v5<3L4+#1;O#3l3G /2E%4L1^8v5Nvj%l(>7&;1c*04i2*14(?6+5E+a6OF@/#+1L20=3#3l;7ig+8-9%H17kcw9,&;8:7GB8&/1
blinds M20"9V3H4{6H2[N0kzR6bN[nJ&#H6V9h8J4GnV5NJG&[H6V5zM6"9vjh8{;2A1?5"?5F"5"8a1?5"?5F"E:8V13Nv6z
blinds-closed M20"9V3H4{6H2[Z1/5c0 >7?8"?5"?5"?5s1?5y8"?5(?5H22kJ&-8nV9NJG,H6V9h8J0#[H6kJ2,N[nJ2jnV5NJG&[H6V5zM6"9kh8[J10,kN[z
block _M4oa8YPo>j<L5?"6>A8YPDom8Yq&?,G>(?L18<X:A8YP#0oa8YP-8Y
block-flipped M21>8oq0&B6y7E;7y7(;&:6E:8(<8(<9E:8&:6T1xB2tE;7?7E:8#:6Q3%6O<3#?9Y:3T2B2ot?7@;7#:6@:8q1<8"<9@:8#:6t3;7?7@;7y7@:8&:6q1<9(<8#:6E:8t?7E;7M5?2XB8l11/"1/q&B^?4G>2"?4(=4,EB9*64r6*63&%6(?3t(?3&%6q*64r5*64EB9,&>^?4G>2M20B2oq0#>1(?4D>2L7B8K?2Q9B9@>8o@>8q1=4,@B9=4"+6=3#%6"?3t1?3#%6q=4"+5=4@B9
bloodtype RxQ4Y>D"3;c0K@;Y/YY/s8E/Y-8/q0g-8(1;m3"6H9kh6J0gn[nkH9kNV9N[Nz
bluetooth R7?1X?^xh(v7%9L6+1KKO+^0%9oK"7%9O+^9"^4+1V22Zl5?1g?1G<G/9zR3K;3l1;8";8L13b%9J1;8}+6L13"8:7vE?6z
bluetooth-audio,bluetooth-searching m14/4oB1#<x<2a6+O+F B1G=4J5/9g<(/6"/6a8?Y?P,YB4l1/"/a10}F"%4g<^0}Fr8g:9mE;2"L10#H9v7%9L4+1K@O+1Y%9o@"7%9D+^9b"4+1V22Zl5?1g?1G<G/9zR1K;3l1;8";8L11b%9J1;8}+6L1^8:7vE?6z
bluetooth-connected m7o&&&###J10?1G/9L1xh(v7%9L6+1KKO+^0%9oK"7%9O+^9"^4+1V22Zl5?1g?1G<G/9zR3K;3l1;8";8L13b%9J1;8}+6L13"8:7vE?6zR9}l&####&z
bluetooth-disabled m13K;3";8";8(="="+^+1@B2EB2L1xh(v5B3lxzM5+1DDK+^0%9oK"7%9O+^9"^4+1V22Zl4/9G/9#<#/9L20"8%9zR3"8:7vE?6l1;8";8z
bluetooth-drive R5}H4;1l1B4EH15V5H5%a1%"%Fr2"B1L2ov8a^F""Za^F"(v(Z2{a^F""Za^F"(v-8hEaxP&&m-8%Oem9,eM22@;5"9:5"hiv3?9l&<&/9y?L18+4Ol&?9#?9??1#<&<V11h%L22Y:4"9;5OJ&<5u4>4>4u4>4J>4K/3u4>4V7/z
blur-circular R0bci5,( +5("s+5""""w5"(w5(((m0Dci5,( +5("s+5""""w5"(w5(((M7b%c|8,i/2i%s/2%%%%|2%i|2iiim3Xc|8,i/2i%s/2%%%%|2%i|2iiimEEc|8,i/2i%s/2%%%%|2%i|2iiim3jc/8, %|2%is|2iiii/2i%/2%%%R4bci5,( +5("s+5""""w5"(w5(((m0(%c/8, %|2%is|2iiii/2i%/2%%%m3Oc|8,i/2i%s/2%%%%|2%i|2iiim0Gc|8,i/2i%s/2%%%%|2%i|2iii_m0"8a8YW",(6YYPW6m2E%c|8,i/2i%s/2%%%%|2%i|2iiim0E%ci5,( +5("s+5""""w5"(w5(((
blur-linear M5"7%a1%"%W,,E"%"%F,@M9"3c%5Ww5"(sw5(((( +5(" +5"""m0Gc%5Ww5"(sw5(((( +5(" +5"""M3#1Z8kH3zM5b%a1%"%W,,E"%"%F,@m0Da1%"%W,,E"%"%F,@M9"7c%5Ww5"(sw5(((( +5(" +5"""m8ic/8, %|2%is|2iiii/2i%/2%%%M3@[Z8V3J14K%c/8, %|2%is|2iiii/2i%/2%%%m0Dc/8, %|2%is|2iiii/2i%/2%%%R3bc%5Ww5"(sw5(((( +5(" +5"""m0Dc%5Ww5"(sw5(((( +5(" +5"""m0Dc%5Ww5"(sw5(((( +5(" +5"""
blur-off R4Xc%5Ww5"(sw5(((( +5(" +5"""m|D+8/B2a1%"%W,(%(%lB2/cB9=7=^:9"/8"/8R4@%c/8, %|2%is|2iiii/2i%/2%%%mG,c/8, %|2%is|2iiii/2i%/2%%%m11Xc/8, %|2%is|2iiii/2i%/2%%%R0Xc%5Ww5"(sw5(((( +5(" +5"""m8Yc%5Ww5"(sw5(((( +5(" +5"""m0Gc%5Ww5"(sw5(((( +5(" +5"""m0Gc%5Ww5"(sw5(((( +5(" +5"""mG"3%c|8,i/2i%s/2%%%%|2%i|2iiiM2%K/7l3?8@?8L6bci5,( +5("s+5""""w5"(q0*15*06|8l2;1#;1a1%"%WW?2"?2l2;1#;1A^F"4"7ci5,( +5("s+5""""w5"(q0*15*06|8l3?8@?8L20#0/3@?7DzR0"7ci5,( +5("s+5""""w5"(w5(((m11E%c|8,i/2i%s/2%%%%|2%i|2iiiM6"3ci5,( +5("s+5""""w5"(w5(((M3b%c|8,i/2i%s/2%%%%|2%i|2iiim7"1c|8,i/2i%s/2%%%%|2%i|2iiiM6"7ci5,( +5("s+5""""w5"(w5(((mEE%c|8,i/2i%s/2%%%%|2%i|2iii
blur-on,lens-blur M6"3ci5,( +5("s+5""""w5"(w5(((m0Dci5,( +5("s+5""""w5"(w5(((m0-8ci5,( +5("s+5""""w5"(w5(((mE %c|8,i/2i%s/2%%%%|2%i|2iiiM6Kci5,( +5("s+5""""w5"(w5(((m15K%c/8, %|2%is|2iiii/2i%/2%%%R4Xc%5Ww5"(sw5(((( +5(" +5"""m0E%c/8, %|2%is|2iiii/2i%/2%%%m(^0c|8,i/2i%s/2%%%%|2%i|2iiim7Xc|8,i/2i%s/2%%%%|2%i|2iiim0(7c/8, %|2%is|2iiii/2i%/2%%%R0Xc%5Ww5"(sw5(((( +5(" +5"""m0K%a1%"%W!3"%"%F,Em8 %ci5,( +5("s+5""""w5"(w5(((m0Dci5,( +5("s+5""""w5"(w5(((m0-8ci5,( +5("s+5""""w5"(w5(((m0Gci5,( +5("s+5""""w5"(w5(((m3Y%c|8,i/2i%s/2%%%%|2%i|2iiiR4"7ci5,( +5("s+5""""w5"(w5(((m0@%c|8,i/2i%s/2%%%%|2%i|2iiimG(2a1%"%W!3"%"%F,Em0Y%ci5,( +5("s+5""""w5"(w5(((m4G%a1%"%W!3"%"%F,Em0Ga1%"%W!3"%"%F,E
bolt R1#1h(l1-7H7%q*8,wyc+yF,L13@Zl(Xh3%q?:%%l*1/z
book,class R8#H6U6I12d4fM6Dh5v8l&%(%L6oz
book-online R7"H7U8pZ0d3fM7"8V6Z0{2J9-7V9:4C16Y%^5%5Y"5YH9ci5,( %1(":4{>6c%5W +5""sw5"("{?6c0 =3+5":4"":4h6c%5Wi^(:4V13ci5,(w5((s+5("(mE%@%h(v(ZJ0&h(v(ZJ0&h(v(Zz
bookmark,turned-in R7@H7U6l7EX@V5f
bookmark-add M21Xn[nV7nV5NV3N[NJ&"4-7E-7@V5q/(;#&h7a5KFKX>z
bookmark-added m19#1-7E-7@V5q/(;#&h7a5KFKX>zR7;b"5O/l1+r"+"+@=E=L22;Dz
bookmark-border,bookmark-outline,turned-in-not R7@H7U6l7EX@V5fm0"5g&/L7"8V5Z0z
bookmark-remove M21XhjV5h6J&@>A5KP"4@H7U6l7EX@z
bookmarks m19"8#"V3fH9)&#Z0axP##zR5KH5U6l7EX@V7f
border-all M3@{8Z8V3J8"6H5vjh6J0-8H5V5h6J8Yhjvjh6J0-8hjV5h6z
border-bottom M9"1H7[NJ4Dn[NzM9@H7[NJ4Yn[NzM5@H3[NJ8Dn[NJ4Dn[NJG-8n[NJ4,n[NJ2}NknJ0DNknzM5XH3[NJ14G[NV3J0ONV7nzM5"1H3[NzM3#1Z8kH3J2jH3[Nz
border-clear M7KNV3H7J0YNkH7J0YNkH7J4GNknJ0DNknJ-8,NkH3J0GNkH3J0GNkH3J0GNV7H3J0GNV3H3J8YNknJ8DNknJ0GNknJ0YNknJ0(2NV7nJ-8,NV7nJ8j[NV3J-8#NV3nJ4"6NknJ0-8NknJ0-8NV3nz
border-color M2x4H2vGN0zR3B6K:9l3?5@?5L7?5"8H4vE?5J4;x=8E?5E?5";3(;3a^P"+1,l2<4#<4a^PW+1z
border-horizontal M3#1NkH3zM5XH3[NzM3"7NkH3J4DNkH7zM5@H3[NJ4,H7[NJ8,n[NJGDn[NJ0Gn[NJ6"4NknJ-8DNknJ-8-8Z8kH3zR9@[NV3J0ONV7nJ-8YNknJ4DNknJ4,Nknz
border-inner M3#1NkH3J4,NkH7zM5XH3[NzM3"7NkH3zM9@H7[NzM5@H3[NJ12,n[NJ2ONV7nJ0j[NV3JG"8NknzR3@nv8H3[h8v8Nv-8h8kh-8J6"8NknJ0GNknz
border-left R1#1NknJ0GNknJ0(2NV3nJ0DNV7nJ0DNknJGYNkH7zM7KNV3H7J0YNkH7JGYNV3H3zR9bNV7nJGoNknJ4GNknJ0(4[NV3J0}NknJ0YNknJG-8NknJ0-8NV3nz
border-outer R3Xn[NJ0Dn[NJ4,n[NzM3@{8Z8V3J16"6H5V5Z4JjGn[NJGGH7[Nz
border-right M7#1NkH7zM3KNV3H3J4,NV3H7J0YNkH7JGYNkH3J8,NknJ-8-8NkH3J0DNkH3J0-8NV7H3J8YNknJ4GNknJ4(0{8NV3JG"8NknJ0(6NV3nJGYNknJ0-8NV3nJ0DNV7nz
border-style R5#1NknJ4,NknzM7#1NkH7J4,NknJ8GNknJ0GNknzM3@{8NV5Z6V3J16ONV7nz
border-top M7#1NkH7J0-8NkH7J4,NknJ0YNknJ-8GNkH3J0DNkH3J0-8NkH3J0GNV7H3J8YNknJ8-8NV7nJ0DNknzM3@[Z8V3J16"4NknJGDNknzR1bNV7nJ8oNknJG-8Nknz
border-vertical M3bNV7H3J0GNV3H3J4"6NkH7J0-8NkH7JG,NkH3J0YNkH3J0GNkH3zM7KNV3H7J12oNknJ-8DNV3nJ8,NknJ0-8NknJ0(0[NV3J0ONV7nJGGNV3nJ0"6NknJ0-8Nknz
boy R2X%c>7W?5y8"?5(?5S12>7DoDs(?5?8(?5"?5S11B3X%oX%R4#0vgZvG%fn)&#V15Zv5z
branding-watermark M21@H3U4I18d5fm0"6h-9vjh9z
breakfast-dining R8@H6a4DF&X+5V19pZ2)#&v-8%5A3>8@>8F"8@mGohGvGh4z
brightness-1 M2oa10}W,#0W0}W,&0,
brightness-2 R0#c(;2,E%3%g"<5a9>8b>8PW7<A9>7b>7F#0o}}F}#
brightness-3 M9#a10}FE +6}}PW9B8q1+3+5@ +6A10}Fb#
brightness-4 M20Y=9V4hG=9L12 =9Y=9DH4v4=9L=9oD"5<1V20h4=9L1x3<^5<1#0H20vG=9L23<^2zR2"8q(<5*01&%i5a6OF,(0>A5>8K>8P"8oa6OPjO
brightness-5,brightness-low m20"5<@<E<L20Y?V4hG?L12 ?Y?DH4v4?L?oD"5<V20h4?l3<@<@<E<H20zR2"8a6OW",(2OOPW2
brightness-6,brightness-medium m20"5<@<E<L20Y?V4hG?L12 ?Y?DH4v4?L?oD"5<V20h4?l3<@<@<E<H20zR2"8V6a6OPW2
brightness-7,brightness-high M20Y?V4hG?L12 ?Y?DH4v4?L?oD"5<V20h4?l3<@<@<E<H20vG?l3<E<zR2"8a6OW",(2OOPW2m0(0a4DW!8DDF,-8
brightness-auto R0;5o=5N<L12bzM20Y=9V4hG=9L12 =9L8=9DH4v4=9L=9oL4"5<1V20h4=9L1x3<1L15<1#0H20vG=9L23<^2zR4<"6ly&hE/ly#H7;L11XNl3/bz
broadcast-on-home M22OfH4[Z6[%9q1:+4#":7zM8bH3ci,( %("v9c0 %%"""h5c%Wi"(v-9c0ii(((m(bH4v-7h3J10?5(B3c<|3%i7%u7a1/5"/5F&%,c0 +/?5%>7V22Z%zR7"3%a2%#%P#%#%c0 =9|8"<1y3"?6l1B6"B6A3>8@>8F"7oa4DF&;3O;3l1B6(B6A2%#%P"7"3%m0Ga6%O%Fj%O%c0"?9?3@+2">D=l1B6(B6A5B2KB2P"7"1a5KP@%4Y%2l1B7"B6A6%O%F"7b%
broadcast-on-personal R7Yq1B5,#B2/7L12@Db{2h6?6A8YP"7Ym0O?5c*69,(/5%6(/5"/5, +/?5%>7V22Z%vgB3c<|3%i7%u7,*69i6(/5(/5(/5R7oa4DF&;3O;3l1B6(B6A2%#%W""9%"6c0 =9|8"<1y3"?6l1B6"B6A3>8@>8F"7om0&%a6%O%Fj%O%c0"?9?3@+2">D=l1B6(B6A5B2KB2P"7"1a5KP@%4Y%2l1B7"B6A6%O%F"7b%
broken-image M21Kv6=lEEGDGGGDEEV5q/(;#&Z4axP##mEO+@@V19axP&#H5axP&&vj=l3@DGDDz
browse-gallery M9@a9bWP8A9bFb@m2;"3/L8o+V7Nv4=l3/@/zR8@%[/a7XPDO<XXPGO<[/c3%(<OG=O-8%s&%-7/j-8%
browser-not-supported R9O{0%l1>5">5qB5|2B5w5V6fH6%lxzM3/2@<2">5D%9@K=4V18pZ2<6l2B6#B6"/7(/7zR5"8H5V7=4L15<6"8z
browser-updated M22"3v3axP&#hEl^[H6kl1(H4axP&&V5q/(;#&h8[H4{1Z6vEJ-7#ggh4V3Nv7h4z
brunch-dining R8YNV4nJ&%"4h(3a^PiiV20Z4{%q0 %i%m2%j:wwa6OP(=GV2h6v9%q0#<(%Dli%v4N[hGzM7"6kh4[h4%q%, %%{q0 %i%h(3a^Piiv(q0i%iz
brush M7"4a3@FE@c0"<1(:6#&# >2"/x+9#D#a4DFDG@@FEEm13?1-9<7(<4(<4a^Fr1,L9o/5"1?5"5l8>6-8>6a^F,r1
bubble-chart M4"4+a3/@/W,O+,@/@/W,j+,m8;@=axW,D,##W,G,m&+-9/a4;D;W,b=,D;D;W,-9=,
bug-report M20Yn;a6OF(;&L17D+"5=@l&/#/a6OF&;,L8+@XD+Y=Oa6OF(;#H4[N[H4[N[H4[N;a6OF}+,H20knkNknkNJjYhGkh4J0GhGkh4z
build m22?"9-9:-9:c>&<+g(%j>&&g&+-7+(<L9OOb"=D?a6+O+F"<X+OOFO>"%l9:b:q?="+,l2<&<q?*8:r
build-circle _m4>"3+9r"+a%%Py1,lE+1E+1a3%@%PE=2*81@%@%Pi9G:l2<5#<5"+1r1&<5&<4a3+7@+7PD>1D/1l3+1@+1a%%P, ?
bungalow R2@D/"5%l1?"L7"4>V21h4vgNv5h4vj/l1:";"?(:J^1nkNz
burst-mode RKN{4H1J4,N{4H5J17,H10a^F("{2q:"""Z2q1W(V6q0u((R^7l2%E:";#:#%E/L2^7z
bus-alert R6"a7XFg?8@B5lB2*03Q9=4@>9bDcG+2,-8 %-8D{0c0 ;8<9"=7"#/2V22a^F""Za^F"(v(h8{a^F""Za^F"(v(?8c=1i5"(<4"&/2vEB8A7XF"6"M4%"9eM3"3V8h6c0">6;1@?3#:1KJ10%Oem2%ja5KW",(0KKPW0m(-9Nv5nJ0ON[nz
business,domain R2XV3H2{8N0V7zM6"9H4kNJ0GH4kNJ0GH4V9NJ0GH4V5NJ4oH8kNJ0GH8kNJ0GH8V9NJ0GH8V5NJ10oh-8kNknkNknV9h8J&-8n[NJ0Dn[Nz
business-center R0"6v(H3v4I14)#&vGh-7{J10-9hGV5l&&hGL8K[H4)&#v3I6kh4[h6d9fmj,hGV5h4z
cabin R0"a3@PE@""F("H4a3@P@E""F"(JxL6X%8V6H4v3:1L^1+l1/^%9L4"1=2V21Z6v-9<8l1?9"<6L23"1+J1>4DhE;9L12K%2Jj%#h9:2L18}:v>H6vuzR8"3[H6kzM6"9kZ2[z
cable M20KV4a^F((na^F("{h(v4a^F""Zv7c0":u#&#s&u&&V7a4DW,-8,v7H4a^F("v4Z{a^F""Na^F"(v(ZvGa^F((H7V7c0(:>&#&s2 >##{0a4DW,Y,v-7Za^F"(V5z
cached m19YGDh3a6OPjOOOP&;yl(%"%A8YFo#0a8YFY-8h3zM6oa6OPY;g<l1%(%A8YFoDa8YF-8YH1l4DDGz
cake R2O)#&q0i8|9(B3L12,l(?1#>7Q10@+2}Dpm4=b>9(B7(B7(B8"B7a3%4@%4PG;9,l(B7(B7(B9"B7a3+@+PG++V21a^F""Z6a^F"(vG=1a3%@%PG+wR8bhgV7n[H6a3@FE@{%4a1>6">6F@<4"<9l2:4&:3#:3#:3)#?7,l2:4&:3#:3#:3a1>6">6F@<4(<9V12C2^0<4"9=6b"8b
calculate R9@H5U4pZ4d5fmg>7DB6L14B9Ol1+^+1L16>1Ol1B6"B6r^+^+^+1(B6"B6r1rr^+1(B6(B6"+1r1Jj?8=6h5{%hgzR1%"6n[H8kH6v(%NkZ%[NJ6%"/5hgv(%h5J0&%hgv(%h5z
calendar-month R9Dh(V2n[H8V2H6[H5U4)##Z4d6fm0"6H5V10Z4zM9"4H7kNJ4,nkNJ4,nkNJ-8DH7kNJ4,nkNJ4,nkNz
calendar-today M20@h(V1n[H7V1H5[H4U6I16d5fm0"8H4V8Z6z
calendar-view-day M3"7Z8[H3J0-7Z8v5H3J0GZ8[H3z
calendar-view-month M20DH4U2I16d6fM8"1H4V6h4J6,hGV6h4J6,hGV6h4zM8"8H4vgh4J6,hGvgh4J6,hGvgh4z
calendar-view-week M20DH4U2I16d6fm-7#N%{2H13J&oH8%V6H11zM4ON%{2H4J16on%V6H20z
call M20B^5<8q(;6*01E%3i6a^F(B1/4l(%7">7a15/"5/Pj;9j;3l1>5(=6c/7|8<5*67/4(B2qi6(=8i6E%3A^FX=5@H4:9C3=5@@@/4@@>9@"3/8}?3#1#0B1#1c?1, >9*63>9(:8vE+5a^Fu9u9
call-end R2bq&+1,G=?2v3:a^Pi6>qr7?4&=6";5a^Py/8""Py1|9L/9"3B8a^P|9y""P /9y^6>7"6>7P#3+2,q/8/8/9?1cB1+3*11%3|9?1l&+8#+8a^Py1/9qw2*01y|8a1^1F&=7(;5""Pi6uvE:A15"5Fob
call-made,north-east M9K[h6=L4"8=K+#0"7Y+V15NV5z
call-merge,merge-type m17#0+"+rE+E+r"+zM7%YH11v5=L5="9X#0+l6jV8h3%L12@%z
call-missed R9=Xo"4=O+bH11V7H3v8NvG=l7Xb-9z
call-missed-outgoing m3Y+bbX-7V15NV7h-8[h4=L12"4=D+Xz
call-received M20K+"8=DX"5=V9H5{0Z0kH8+z
call-split m14D#<#<&>#>"+"+@&>L20}V4JG,H4v6l2<&<D?D?V20Nv-8+L7?O<z
call-to-action M21@H3U4I18d5fm0"6H3vEZ8z
camera m9+}%D?7-8/6a10}F-8+9#B1l3=6O<5zM21%4ba10}Fjj<4L11;8bJ/6"h-7+9l/9%D?6Y/5A10}F#2oq0(B3|&M8%4olE>j?5A10}F#/"4h7+9JjB8@a10}FOO<4L12:2"5J11/7,E>O?6a10}FY+9&B1lE=6j<5z
camera-alt,local-see,photo-camera M8;oa3/@/W,O+,@/@/W,j+,M9#X/DH4U2I16d6fhE/L15#J3"5a5KW",(0KKPW0
camera-enhance,enhance-photo-translate M9@X:7KH4U2pZ6d7fhE:7L15@J3"5a5KW",(0KKPW0m0("/5&?5L16"3l&?5(/5L12bl(/5#?5L8"3l2?5"/5z
camera-front R0#0H5[h5[l3EEEJ4,[h5kzR2Yc1:,#u#&su&&&),Dm5-8H7U4pZ0d2fM7#Z0{0%c0(=7E<3&%g&%sg ;3g#%z
camera-indoor R2@Db{2Z6V9J4"3&({q0"("H9a^P((vGq:u"(h4q1 :""{l2(z
camera-outdoor R8"3q0u((hGa^F("v4q:"""h4q1W(v(l2"vGl&"zR2@Db{2Z6kH6v-9l6G%OD%{NV9z
camera-rear R0#0H5[h5[l3EEEJ4,[h5kJ3&0H7U4I10d2fmgOaxW",G##P,D
camera-roll R4Kfh(V2q0u((H6a^F("{H4U5I8)#&h8V5J&"3nkNJ0-9nV7NJ4bnkNJ0-9nV7NJ4bnkNJ0-9nV7Nz
cameraswitch R5>8O>8H15L14B2OH9>8L9O>8hu8q*85,r3%9Q6Y:6Obv6q0 ;4%9"+3%8%9"+3%9h7>6q;5W+3i9%9i9%9r3V9q0*84i9r3i8i9r3i9R2"4B2q*84,r3i9T9>8ot%9r3T12b>8t1+3%9%9"+3i9"+3r3%9M8%8%2l4+5D+5V2B6q1?8:4@<3;9t2?7">7">6#?7q?5"%4;9@/8H24q*19&<9(:7G<4u9(>4&%6E<7tE+9&/5GB3u9G:7%m2<9"8%1[>1q(?8*14E<3*89t&?6(>7q(/2(/2(>7&?7y5(%4*89E/8H0q:9#<9":7D<4>9">4#%6@<7t3+9#/5DB3>9D:7iz
campaign R8"1[h4kJ&O=@/#+"/(=E/&+J4+(2L19/D"6O+"7/YzM4b)&#[I1v4NvGZl5@V6L8bJ11%@q0&(%E<v6=q1%(<"%E<
cancel _m5"3=L15="7o"3+Y+"7X"5=l3=E=L7Y+Y+Xl3=@=L15=X"7Y+"3+oz
cancel-presentation M2^9:H3V5Z8zM21@H3U4I18d5fmj+KL12}=b+YYb+l2=#=L8"4=b+"6l2=&=#=#="+r&=&=L16b+z
cancel-schedule-send R6%bcw2,*83B4(/4:1L1B1@L^0l9#l-9#lB1Xl8B7E+6C9%9#1:9o?1#4"6%#4c4:4,X%E<6X%-7%S20=4b"6%bm0"3cEB3,g%&+7g%g%s2+7g%K%g%s5%#+7K%K%s&+7K%g%K%R8/7"4B3l(?7"?6l(?7(?6ly?l1?6"?7l(?6"?7l??l1?7(?6l1?7"?6l?yl(?6(?7l1?6(?7z
candlestick-chart M9DH7[H5{2N[NkNV6H9J10DnV4nv4nv7Nv5NvgNz
car-crash R8"a5KWP0KKF,(0m%Oh(V3ZJ0"{h(V8Ji9KqB9/4B9%a1%"%W"&=1(B1A7XP"1=8bH5;1l1B4EH11q0(B4/9&H6%a1%"%Fr2"B1L3"1v8a^F""Za^F"(v(Z2{a^F""Za^F"(vj=8a7XPEB9=8M7%"5e
car-rental R6<9bH7=1cw3,*81/8u5=8l(=6Kv6;1c0 /9/3%1%%1Za%%F %iV20Z0{%c0 /8/2%%%Za%%F %ivj;1l(=6ga^Fu5*69m-8=1bc*68,(/2i4(/2(/2s%4(/2"/2(/2a1/2"/2W",#+4m8+4,a1/2"/2W",&+4c=8W/2%4"/2"/2S16>"8"6/2"8m-9>3G"<3Gh8?8l1<3DJ4%4(1A3@FY"a3@W,#;3DH16[NV5ZV3zM8Kci5,]
car-repair R6/2oa1/2"/2W,,&+4"/2"/2F,#+4m-9=6(/2a1/2"/2W,#+4W/2"/2F&+4,M7=1DO/8YZ1+3l(<3GJ8=7(s%4B1>2%4lB5B7q:1:6:9+L19Y=9v6%a;;Py8;1hw4a;;Py8*81V14H7{:9a;;Py8;1hw4a;;Py8*81vj%S6<4D=7O%5DqB8|3:9wlB6*06c<8i3>2i4>2i4zM4"7B1Z6V19h-7v3nvEH4z
card-giftcard,redeem,wallet-giftcard M20On:8A3@F"8Ka3@Fg%(=5li=7i*68A3@FO:8OH4c(:1,(>9;9(>9#L2"9)##Z6d8fmg&c%5W +5""sw5"("(w5(( +5("(M9Dc%5W +5""sw5"("(w5(( +5("(m1^5H4kZ6J0gH4V8h5B8L7};3Y=2o"1Y?6l1(<6""<6L15<8o"7};3"4>2YH20z
card-membership,wallet-membership M20#H4U1I4v5l4&D#vgh4d4fm0"3H4kZ6J0gH4V4Z6z
card-travel,wallet-travel M20OhEV4fH9)&#[H4U1I16d8fM9Dh6[H9J1^5H4kZ6J0gH4V8h3[NV8h6[NV8h3z
carpenter R9?3"4/3X"%@:1K<9l8:3"1=7),#;3l1+^+1)#;3,l4/4G/4) B1&;3mg=6K=5r1r1D/4G/4"+^+1z
cases R8OV4l&&hgL9D[H5{1s1###Z3s2(#&V6zM4bH2{1I14)#&H4J7Gq:u"(h3q>:""{hgzM5OZ7{1axP&#H7axP&&z
casino ~M7%"8em0-9em4%D%em4%D%em0-9e
cast M21@H3)&#v3NV5Z8{4h-7[h7d5fR"8v3h3a3@FEEm0G[a5KPKKNa7XF-7-7m0G[a9bPbbNc0jg(1(1(1
cast-connected R"8v3h3a3@FEEm0G[a5KPKKNa7XF-7-7m18-7H5{=C9}o"3"3+"7H19zR}[a9bPbbNc0jg(1(1(1m20-7H3)&#v3NV5Z8{4h-7[h7d5f
cast-for-education M21@H3)&#v3NV5Z8{4h-7[h7d5fR"8v3h3a3@FEEm0G[a5KPKKNa7XF-7-7m0G[a9bPbbNA1^1F"}m10"B9[L14%"5l3%(>1kL14%"3zR4%Obbl5%@L20bz
castle M21b[nV3n[nV3n[nV3H9[H7V3H5v8H3V9H1{2h9vEc0(:>&#&s2 >##v3h9V9J(0@H9V9NJ4,nV9Nz
catching-pokemon R4%oa2%#%Pg,#%#%PK,m7%,a10}W"&0W0}P#0,m&,hGa4DW,-8,H4a8YF"6,
category m1xg%bZ1J^5%a4%D%W,b,D%D%W,-9,m(0Gh8v8H3z
celebration mx2"4g-9-9J12%3-9+7K%9g%9a1/5"/5P"?7,l%9%9"B6(B6i9i9a2?6#?6FE;9,lg%9K%9JG+7g=5i9%9"B6"B6%9i9a2?6#?6F,E;9li9i9(B6"B7%9%9c+8+8+8"/8W?6m7K(%9"%9"B6"B6"%9(%9a1/5"/5P"?7,l1=^=^B6(B6(=1(=1a2?6#?6FE;9,m&jE%9@%9"B6"B6@%9E%9a2?6#?6F,E;9l(%9(%9(B6"B6"%9"%9c+8+9+8"/9W?7
cell-tower m7<"4?"/(/c(((%&<(%E%,(<%&="%E%L7<K<c(<"<&@&D?s?@+#D?R9:#>l(/"/c1="=#+@;#+K>s*8D<&+K>l1/"/c2&#>G%#>-7:s(g:&>-7:m(3"/L4>#>C3D>#X+#}s1K:#>X:l1/(/c(=(=&+E;&+g>s;G<#+g>m10=}=c1<(<#E#G?*1(?yE+&G?l(/"/c^"%#<"%@%W<i#=(%@%zR4%}a2%#%Fg,c0 ?6<4"+2;7";8L7#2Nl=7&h4=7l=6#NlE<7(0:2c%3w6;7(:2;7(;8mG:7YL12"3l1=7Kz
cell-wifi R8b>8O#2Z6V5>7zM20#0nv-7/2l2&zM5/2X/2@>3K>3a10}P"4:5,l(/9"/9a8/Y/F(1%7,m7?1@;5L1^3l(>3(>3a2?4#?4P@;6,m1/9(/8a4%6D%6Fj+3,L6%Y%a6<7O<7Pb,z
center-focus-strong R2Ya4DW!8DDF,-8m-7XH3v4I4kH5zM5Kh4V3H5)&#v4NJ14&hG[h4v4NV5fm0"6hG[h4)#&vGnz
center-focus-weak M5"5H3v4ph4kH5zM5Kh4V3H5)&#v4NJ14&hG[h4v4NV5fm0"6hG[h4)#&vGnzR2Ya4DW!8DDF,-8m0Oc(:,&u&&s>&#&# >##u#&#
chair M7"1[Z0ka4DP@E;6V6a3@FEEH7a3@FE@{:4A4DPX"1m14&)&#v4H5vGc0(:u&&&s& >&#v5a3@F@@{c0 %5+5"""s1w5"(v(Z2{c0 %5+5"""s1w5"(v(a3@F@Evgf
chair-alt R7}d5fH7)&#v3I1[H7)&#v7NvEZ0v3Nv-7fh(kzM7YV5Z0v3J10YH7kZ0JEGhGkh4z
chalet m10X%X%X%r"+(:(V20hGvgH9v5H5vG?l(":L2+"5J12(h(/l;y*8*8r"%huvul1+ryyy?V3h({/l*8*8y?"%"%v>hul(%ry?;?H14{Z/l*8;??"%(%h>{L16b;l??;*8V11ZV9;l;;?y(%(%vuh>L20;bl?*8yyH22z
change-circle _mB6"7kB1H12a5KPE%4r6KKP*64j/9l1:":a3+6@+6F@:3K:4k:4l2;3#;3J4:1G/4(:(:a3%@%Fi9G:3A3%@%FoY%h*06[:5L9:1X;3"1>4K[B2c1<*0x=1+5@="+5a5KP =3O/9
change-history R2X;"8+"8H5=zR2D##0N0z
charging-station m14%"1EOvGnl3jv4zM7"Z0axP##{8axP&#H7axP&&V3q/(;#&m0K{2Z0V6z
chat M20#H4U8l4GZ4d4fM6bZ2[H6J8KH6kh8J4jH6V6Z2z
chat-bubble,messenger M20#H4U8l4GZ4d4f
chat-bubble-outline,messenger-outline M20#H4U8l4GZ4d4fm0"4H6l&#V4Z6z
check M9"6/D;olr"+L9"9#1Xlrrz
check-box R9@H5U4)##Z4d5fm-9"4gg"+r@=@=X=-7=L19Yz
check-box-outline-blank R9K{4H5V5J0&H5U4I14d5f
check-circle _m&"5gg"+r@=@=X=-7=L19Yz
check-circle-outline R6=X=}"4/lE=E=L5ol5KY-8z_m0"8a8YW",(6YYPW6
checklist M22Xh-9[h9J0Yh-9[h9zM5%4"1L2X+6l1+1r1l2:x:2l4/4G/4l1+^+1J0YL2"5+6l1+1r1l2:x:2l4/4G/4l1+^+1z
checklist-rtl R1XH2[h9J0YH2[h9J5<4GL12;X+6l1+1r1#:x:2D/4G/4L22K<4J0YE%4E%4"+1r1#:x:2D/4G/4L22"3<4z
checkroom M21="8/"3"1?5vu1a3%@%F*18j?5A3%@%FY%X%NA1%"%W""1>7ba^Fu7>9{?6L2+"8/A^F@#0Z8a^F =(;M6"8l6G%OD%z
chevron-left,navigate-before R5+X+"4OljOOO"+rG=G=z
chevron-right,navigate-next R0OY=X+l4=D=G=D=L10"8l6jz
child-care R3/5}%a1/5"/5W,#%W/5"/5W,&%,mg,a1/5"/5W,#%W/5"/5W,&%,m14=9#:6qB6*31B6*66c0*34*02w5*06*66a4DF&;1E:7bbF&:9&>1C16<6@;5"4/8@o@sG<6;5g>4#/6a9bF&:9#>1DDF&;1@:7Q^1=5"oc0 <5B2+5B6=6a4DF#;1@:7bbF#:7#;9Y>3Y>3F"1>3,q1<7(/x:7&;9a4DF#;E:7R9"4q*15,|9*03*3"*86";6a6>8O>8P(2%6(;6q*15B2|9B3c(:,&u&&s>&#&q:4, /9B3<( ;6(;6a6>8O>8Po%6";6q:5*02/9*03c1:,# >##su#&#M7%"4c?6"?7#+9@D%@s3?4(/3D%Ez
child-friendly R3#v8h8a8YF-8-8m6<2"3;9A8YF#^1H6+4lu5&H2[N/2s1;9DB7#:2D+2A3+9@+9FY#2a3%@%F@+6ENB8a3%@%W,K?8E:1M8#0em9,e
chrome-reader-mode R3oh7{%h-7J0&%h7V11h-7J0Kh7V16h-7zM21DH3U3I18d6fm0"5h-9V6h9z
church R8o/2V9lg&%V5NV3nV1n[H9[N{%L6bv3/2L2"4v8h8vEc0(:>&#&s2 >##v3h8v-8Jj"/8e
circle _
circle-notifications _m0"6%a1%"%P(%(%h3c0 ;3*67"%(%"%m5&%H7v(l1(k=1C8b/7bB3X+7"1Xvic0i7+3("(s1 +3""V7c1>7+7@#/8@D<9V14l^z
clean-hands m16>9K =3"<7"<7=3(<7=3L16>9bl*63(<7L14>9Xl1<7*63zR1O:3V4Nq;6B^%5+5l1+3r3A5KF"3#H7%[H9[:4A5KFK/6b%h3>8L15"1=5v*62a5KFGG>R#2h4V11H1J19gh-7l&B9y3<3u4L13"6N;2a1:8":8F +1&/9L8>7"1H7v9B2L14#2l8Efm0Ec1:,#u#&s&G&G&#>&D >###
cleaning-services R6"1h(V3fn)&#v8H8a5KFgKv7Z8v-7a5KFggm3}nvEc0i5w5(((s( +5("v3nvEc0i5w5(((s( +5("v3H9vEc0i5w5(((s( +5("v3H5vga3@P@Eh8a3@P@@z
clear,close R9O+"7=Ko}=O+KKO+l5=K=L5"7=O+"9l5=g=K=K="+rg=g=z
clear-all M5"3Z4kH5J&DZ4kH3zM7X[Z4V7z
close-fullscreen m22@+g<K<L20oh-8V4l3<@<L20=#zM3+#2l5<g<L1x0v-8H4l3<@<Lx0=z
closed-caption R9DH5U2)##Z4d6fm-8XH9%vinv3NV13H11{q0"("H7a^P((vGq:u"(h3q1 :""J7,h(%vinv3NV13H18{q0"("hEa^P((vGq:u"(h3q1 :""z
closed-caption-disabled M6;3DH19axP##{2l*02:6E<8E<8c/4*19+w6+y8v(h(%v%h*17l(;3(;3V10%Nv%H18v(a^F((hEa^F("v:7J12>5"8=1L17:7#0H5axP&&V6lB2*15(=3(=3L2;#;1l18<8"8<8zR^3;3l*83*83H9%v%nvEh:7L6+b/2A^FO}v4a^F""h3a^F"(z
closed-caption-off R9%K%{3h(5v(3zR9DH5U2)##Z4d6fm-8XH9%vinv3NV13H11{q0"("H7a^P((vGq:u"(h3q1 :""J7,h(%vinv3NV13H18{q0"("hEa^P((vGq:u"(h3q1 :""z
cloud R9<5}B4A7+9X+9FoDC9:1DO=K=4K<5YB4A5>94K>94FW4c0@<1#=9OOOZ3c2?6,K&/4Kgc0&=4&B5G?8G=5G>6
cloud-circle _m4%"4H8a3@W",jh:A4DPoXa4DPDDh%a2%#%P,K
cloud-done R9<5}B4A7+9X+9FoDC9:1DO=K=4K<5YB4A5>94K>94FW4c0@<1#=9OOOZ3c2?6,K&/4Kgc0&=4&B5G?8G=5G>6R0"7lE%E%l1+1r1L10"4:7L15:8bl1+^+1z
cloud-download R9<5}B4A7+9X+9FoDC9:1DO=K=4K<5YB4A5>94K>94FW4c0@<1#=9OOOZ3c2?6,K&/4Kgc0&=4&B5G?8G=5G>6R7"3lgKlggh3V9h4v4z
cloud-off R9<5}B4A7+9X+9FoDcr8,&;5+3GB^:7l1+6"+6a5+97K+97PYB5D;7v%H19c1=6,@"<4@@c0":3*64#:1(%6#=2l1+5"+5C23:6"8:6#4"6=8#4"5c0&=4&B5G?8G=5G>6M3K/7l2?5#?4C2%6Y:5W0?7W4c0@<1#=9OOOZ1?3lxL21#0?3L4/7DzM7?3}l8YH6c&/1,G(?9GGs1?9GDGz
cloud-queue R9<5}B4A7+9X+9FoDC9:1DO=K=4K<5YB4A5>94K>94FW4c0@<1#=9OOOZ3c2?6,K&/4Kgc0&=4&B5G?8G=5G>6R9"8H6c&/1,G(?9GGs1?9GDGh?1C7<7X=9b+8OoOc3B4,K%#+6K%K%v%H19c1=6,@"<4@@s(<4@E@
cloud-sync M21%"5a3%@%FE%Eq&/:E/#a3@F&;@@@F@@h6%a2%#%F,gR0D<[a6OF&}:V14Nv6H4kN?A8YPDoa8YPO-7?M20On?a8YP#=KnA6OF"6X=V10nV4h6z
cloudy-snowing M5B2"8q0 +2/8?t?/8?|8/8y|8yy|8y/8|8?m12,q0 +2/8?t?/8?|8/8y|8yy|8y/8|8?m-9@>8q0 +3/8?3/8<1?<1t?*31/8y3q0*37|8*68|8*3y*3ty<|8=8m3E>8q0 +2/8?t?/8?|8/8y|8yy|8y/8|8?m3@>8q0 +3/8?3/8<1?<1t?*31/8y3q0*37|8*68|8*3y*3ty<|8=8m3+6jH7%q(%,&?7y2(/6y3(>9(>9y2(/7y2&?7,(<6=3&%3t1?1(>5#+4u6q?5r#:5&/2"+1*82@B5*82"%,#?4=5"/4=6#B9"?8t1B8#%8q1:7:#B8?3t1+6"%9q%3>6%3#:3W/7*6#/8*6^B1(=2"=2(B1=&/8=
co-present M21@H3)&#v8NV5Z8{6d5fM5}a4DW,Y,DDW,-8,m10<9O%6C13?^5?"1%3"5b"5sG?1?j<9"%6A3@F""9/2V22Z6k?8c0(:2*61&:5(=1&=6
co2 R4bhEa^F("v4q:"""h3q1W(vGq0u((miD%nvENzM8"3{q0"("H4a^P((vGq:u"(h3q1 :""{H6%vinv3NV13J12%#%n{h3V18H17k%q:u"(Nv(hEV12h3%q1 :""{%q0"("
code M9+"6=D;ol4=G=L8OljOOOJ5/,D=G=G=G=L16Ol6OjOz
code-off m19/oG=G=L16Ol6OE=@=rrzR+D/l4/D/L2ol6O"+rL4;oXb;l12;o;"+rL2;#;z
coffee R8%@H6)&#v5?c0@;@X/O;X<a7XFX/-7v(h%a3%@%F,-7R6Kv3H6V5J2%@H18V5h%a1%"%W",@M4"9Z6[H4z
coffee-maker R8OV4NV2H6U6I14khGa5KF#GvgH8v5q:#%#DH6V4N[q:"""h8q1W(mj@a^W,#W"W,&,
collections,photo-library M22"6V4fH8U2I12)#&m(1G##?@E?DKH8zM2O{4I14kH4V6z
collections-bookmark M4OH2{4I14kH4J16GH8U2I12d4fm0}&%(%L15oV4h5z
color-lens R2@a9bFW8"%"%F":&%q*3ww( /r"%(%H16a5KFKgc0G+G-8-9-8mg%bem3Gem5,em3De
colorize m20?1K=3&<4&<4a^Fr1,lE:2@:2(>3(>1r^+^+2"+2L3"6/5V21h4?5l8>2-8>2"+2"+2"+1r1(>2(>2@:2E:2a^F B1r2M6>2"9K"7B8l8B6-8B6">2">2z
comment M22DfH4U2I14l4DJG}H6kZ2J0EH6V9Z2J0EH6V6Z2z
comment-bank M20#H4U8l4GZ4d4fm("1&%(%L14"3V5h5z
comments-disabled R6;"4H18khE/l((H18V9hj/l((H18V6H8;lGGH20axP##{5/zM2:#:?@%#D;V16I11/l5<K<"+rzM6bh/lxH6J0Kkh3/lxz
commit R6>"1a5KF-9;,H2[h5:a5KFb;,H22kzR2"5a3@W",j@@P,O
commute R2DH5a3@FE@v8a3@F@@l("{Zl2&B3L9"8vgH4V5>8L13O[NV7a3@FEEM5"4c%5W +5""sw5"("(w5(( +5("(m15%7G<4A^F"9=bh-7:9cw6,*83/6u8=6L10"3?7lB1K%1c0 <8<1?2=9?2h=2c<8, =8*38=8y6V18h8{/4c0 <8<1?6=9?6h=1c<8, =9*34=9y2lB1(<7vG:4J-8:6<4h7:9l1B3@h-9/5zR2"6ci5,]m8,ci5,]
compare R0@H5U4I5[NV1nJ0"5H5l5jJ9(5hg[h5{3lgjv9h5d5f
compare-arrows M9"4H2[h7v3l4GGGJ6(vEh7V8h-7V5lGDz
compass-calibration M8"7a4DW,Y,DDW,-8,m4j>3c1>5,@?2?9K#B7l5ga14:5"4:5F&0 B1l5Ka7XPK&B8
compost R2;7"1;1A2%#%P"5YZc1%1,#(#(s%5OEOqy4*01(<2*38c|4=4i9"?6y6#>6"/6/x/8;9#?7"?7A6%O%F"8%oh3A9%b%W"o#%V0l4DGDV5%a6%1O%1FE=9"1;5DDP#>8(;bbFw9&B3qi4+7(<+8axP&&vu9q*02*86i(%1s4+5|3D%#%q0 +4*17;*63w9(<3*8a8YP##="4"4P@G=q(:4?8&:3";1
compress M8"9h3v3NvEh3lGGJ8(5hEV1nv3H8l4DzM4b[Z6V9J0@Z6[H4z
computer M20"8d6fH4U0q/";##H0[N4kzM4OZ6{0H4z
confirmation-num,confirmation-number M22}V6fH4)(>9#v4AxP#"4v4pZ6)#&vGc(:,&u&&s>&#&m-9X%nkNJ0G%nkNJ0G%nkNz
connect-without-contact R^4H9a9bPb-9[a7XF-7Xm7EV9a5KFgKNa3@P@EM7Dc0(:1*89&&&s& ;9&# ;9####*89#&m4+5%nA3@PO%XhEC2=7X#X=7#Y%V11h6V8?4a5KF@+5G/4R9"7c1:1,#*89#&s*89&&&& ;9&# ;9###m1%"hEa3@P&>5&%nA5KF"6"9?4V22h6k%c0*83*67(%(%(%
connected-tv M21@H3U2I5[h8kh5d5fm0"4H3V5Z8zM4"4[Nfm0E{+c2,@="=@=@=H9a5KFggm0E{%c3=,O=#>O=O%H12a8YF-8-8
connecting-airports m15+"7"<D+h(:L13"7hEci5,(w5((s+5("(h3l2=G+Z:L15+"5N;5l?5(Zl*6# =#h(ly5(zM5?5XKOH4l=#*6#Zl?5(H8=l(<D+Z:L11bh3c%5Ww5"(sw5(((hEL8+#=H7<L8=Xz
construction m13?8"5:7#:2&:2OO&:x:2zR7%}a3+6@+6F@B9g:l&?#?r9r9#?&?A3+6@+6F"4O%q0 =2/^:6l(;5";5(?8(?8?1y1r1r1L12@+9a3@FG/4,L4/2XB3l1+^+1H2;1ly1?1@%4@%4?1y1V9:5l1+^+1?1y^?8"?8-7+1X+1#:x:2L16<4b?9q%4/":6/1
contact-emergency M22@H2U4pN0)">9&L24KfM9Yc1=5,@"<5@@s(<5@E@E(<5EE"<5E@EM2B8"9a7>8X>8P"3;4,J18;9-9:5y5"<r7*85V12h(%v(?lr7;5y5(<L16%blr7*85?5(<"+7;5V6Z%{?l1+7*85?5"<L19%bz
contact-mail,quick-contacts-mail M21YV7lE#E&{l3#J1gH2U4I20d5fM8Oa3@W",O@@P,jm6oH2v(c0&DE:OE:s6":O@:J8jh-8V6h8z
contact-page R4#H6U6pZ2d8J&Yc1:,# >##su#&#&u&& >&#&m4YH8vi7c0*81+8(%3"/2(;5a7XPK%6,AxP"6"7+3z
contact-phone,quick-contacts-dialer M22@H2U4I20d5fM8Oa3@W",O@@P,jm6oH2v(c0&DE:OE:s6":O@:J3>GZ=l1%#&#a8YP&?GXXP,GA8YP"9Olx(%#h(?a6OF,D
contact-support R1%#a8%Y%FW7h%v3c4;6&<4Y-7Y(1%A8%Y%F"1%#m^4%nkNJ0E%nc0E/5@E@g,(:u&&&s& >&#na4DW"Y,c0#%E#?5EK
contactless RxC6+8##O+8#os4+8}}}s10G+8}(0S17%xo#M8+6"4+5l(<6*62c/8*61+1(/4+(;6a4+D+Fw(;l1<6*63c<5?5%3"%6%4#+cB1;6*17"?i4#%1m3B7"%6l(<y4c%2u2?8(>8?8E:5c0(:9|7&<3*8E+l1<4*67c=4"/8>6#=5>6DB7c0"+3*33#?4u8@;9m3:4"<2l(<5*66c?8(=":8E:8":8G=9swEB7(:8G=4l1<4*67c>"?8"<4@%6"<4K<1c0"?4w4@%4(<3K<5
contacts M20,H4[Z6zM4#4Z6kH4zM20DH4U2pZ6d6fm-8#?5a2/5#/5W",D%#/5#/5P,G%R7"7H7v(%c0(=7@<3&%K&%s5 ;3K#%z
content-copy R6"H4U4NV3Z2J3DH8U4I11d7fm0"6H8V7Z1z
content-cut M9=4X=4Q9>9O;9}Oa4DW,&<6@=4L10ol&<6#<6a4DW,##L12"4l7Xh3v(zM6YaxW",G##P,Dm0oaxW",G##P,Dm6-7%c|8,i|2iis/2i%i%/2%%|2%i%R9@ljO##X-7V3z
content-paste R9#hG:8C14+;4"3<W2,S9=;4b:8#H5U6pZ4d4fm-7,c%5W +5""sw5"("(w5(( +5("(m7"8H5V4Nv3Z0V4Nz
content-paste-go M5KNv3Z0V5Nv6NV5fhG:8C14+";4"3<"o"s&+;4&;xH5U4ph5kH5J7&c%5W +5""sw5"("(w5(( +5("(m6B^0r2"+^%8"%8H12[h6:7l(%8"%9"+2"+1@>9Gz
content-paste-off M21:9#1:9#;1#;^<9D/2@K;3V19pZ3:7l1=^=1zM5"9V7;3L16:7"9zR7YV5N{1:7lxV5fhG:8C14+";4"3<"o"s&+;4&;xH5;3l5KJggc%5W +5""sw5"("(w5(( +5("(
content-paste-search M5KNv3Z0V5Nv5NV5fhG:8C14+";4"3<"o"s&+;4&;xH5U4ph5kH5J7&c%5W +5""sw5"("(w5(( +5("(m8<"5>a4+8D+8FE;j>C14oo"4o"6%a4+8D+8FO>@;l2?#?"+rJE;:cr,&%(:&%&%s1:&%#%&%#%":#%#%(:#%&%#%
contrast Rx2c5%2W0G+8}(0S17%xo#S2O+8#os4+8}}}m1(7>3c3>4+9X@;5XX>3sEB5X+4-7X>3z
control-camera m15%K%(?";L12K%l(;";(?(;L1xJ3}(;(?";(;(;(;";(?L22oJ(0@"?(;";";";(;"?";L1x2JE(0";"?L5%ol1;";(;"?L2ozM9oa3@W,O,@@W,j,
control-point R3Xnv4H7[h4v4NvGh4khGJ(ga10}W!20}}F,&0m0"8a8YW",(6YYPW6
control-point-duplicate R6Ynv3hE[h3v3NvEh3khEzM2oa7XPDj<V3%A9bFW2a9bFOY%k/A7XP#om13-9a9bWP8bbF,(8m0"6a7XW",(4XXPW4
conveyor-belt R8>8"5H5B2q*85,(%3+t(B8"B8q*39=8*39"%2t<9"%2"B8"B8"%3+Z3>6q;5W%3wt1B8(B8<9(%2*39(%2qw*68(B8(B8t(%3wm0@>8H5B2qw3,y3|8*31|8*31yt<1y?3|8Z3>6q+3, ?3/8<1/8<1?t*31?y3/8M9@>8V12q0 +2<?<1/8=8/8H18q+2, ?|8t/8yV3>8q0*37|8*68|8*3y*3H9>8q*37,*68<*3<1*3=8R5>8O[B2H12V6zM2B2}>2V9h4>2{>2J2B1&>5V6N>1{>7z
cookie M21>5}>9c(?9*03E?(>5&=8G/2a3>8@>8Pg:9G%6C6>5?1#O%8#oa10}WW9>5(B1M8%"5em2gem4%Oci5,]
copy-all R8#H9U2I9d4fm0"4H9V4h9zM3"5kN[J0g%N[H3zR0#0N[nJ-7(%kN[zM5#2axP&&NJ3%,nkNJ5,kNaxP&#M5O[H3q/(;#&
copyright R1>b:c1<:"="/"="?Z;c0&(%E/E+E/C9=X=YbYo:c0#"D<@;D<#<,@+(?@%Eh(;c0 =i"+(="%q&,(>&;c0&;"<E">E_m0"8a8YW",(6YYPW6
coronavirus M21/5}%a?6?6Fy5?5h(%4a7XF(%2E=5l1B9(B9B1B1c/9/9?7/9"B6,s/9y7,(B6L18%4D+a?5?5F(B6, ?5?5F*0^B5l(B9"B9a7XFE=4(%1V3%hB1c+1, ?5*34?5y5S13:6#o?5#h(%cw1,y5<4y5?5s<3?4?4?5{%5A7XFX=O%6L6%1K+7lB1*01a?5?5F,(B6?5?5F(B6,L4+K+6c|9/9|9?7WB6s?6/9"B5B1l1B9"B9a7XF(%@=3H3%c0w1*34y5y5y5sy5<4y5?5{%c0 +1<4?5?5?5s?5*34?5y5Z%4a7XF"%@=3l(B9"B9a?4?4F(B5B1?5?5FWB6l1B6"B6c/9/9?7/9"B6,s/9y7,(B6l*01*0^B9(B9a7XF@=3"%1{%5cw1B1y4<4y4?5s<4?5?5?5Z%c+1, ?5*34?5y5s*34y5y5y5h*01v(%4a7XF@=4(%1l1B9"B9c|9/9|8?6B^B5s?7/9"B6,l1B6(B6a?5?5F,(B6?5?5F(B6,l*01B1(B9(B9a7XF"%2E=5Z%4c0 +1<4?5?5?5s?5*34?5y5v(%a?4?4Fy4y4R3?5Yc%5W +5""sw5"("(w5(( +5("(R2"3ci5,]m(?5gc%5W +5""sw5"("(w5(( +5("(M8%"3ci5,]m1?5@ci5,]m3%,ci5,]m?5Gc0i5+5("(s1 +5""w5"("(w5((
corporate-fare R2XV3H2{8N0V7J&oH4kh6J0GH4kh6J0GH4V9h6J0GH4V5h6J10oh-8V9h8J&-8hG[h4J0DhG[h4z
cottage R2@OX=V6H4v3:lE#<L2/"3D"1=V21h7vjNv6h7v-9+l1;"+"/(=J&&a3@PE@""F("H4a3@P@Eq1W(z
countertops R8}V7a3@W,j,Nc0i5+5("(s1 +5""v3H8d4H4v4pH2[Nv8Z6v-8NkJgYnvjNz
create,edit,mode-edit M3"7/5V21h3?5L17;1b>4lE?5E?5zM20?1XB4a^F,r1l&<4&<4a^Fr1,l(;3";3@?5@?5z
create-new-folder M20Oh-8l&&H4U2I16d8fm(YhEv3nvEhEkh3V9Nv3h3z
credit-card,payment M20DH4U2I16d6fm0"4H4vjZ6J0(0H4V6Z6z
credit-card-off M21>#1>#:#:?@%l1%"=L2O{2I13/l3<@<zM4oV8Z/l4DJ2;-8H20axP##{2q0 %|"l-7-7H20V8h-9/z
credit-score M20DH4c(:1,(>9;9(>9#L2"8)##h5kH4vjZ8V6fm0DH4V6Z6JgB7"1:7&;3&;3r^+1L14>3#x2"4>3lr1r1z
crib R8bhjV4H8a4DFGDv6pN[>3a8YP(=5(/7lr2"+2a10}F"4:4*01lr2r2qy4?4(=5"/7V16N)#&vEfmG}?5a8YPG,V16h4z
crisis-alert R4%#%c0"%(%O(%OnS9%Db%#%a2%#%PK,R2}c(:,& >&#s>####u#&u&&&m4B8G;9c:8y5<3r7<9&B6A10}P#2o}}W"X%3@B5cB7%9/^<2<9#B6A8YFDoa8YWW2B8j;9R8oa6OW"-9%2G;6c/3;1=5#B7=5#B7a4DW,K?4,s+1(/2=5&B7A6OP"8o
crop R7"5NV7fH9[h8zM7"7V1H5v4H1[h4{0I10v4NvGh4kz
crop-16-9 R9XH5)&#v6I14d9fm0YH5V9Z4z
crop-3-2 R9OH5)&#v8I14d8fm0}H5V8Z4z
crop-5-4 R9DH5U2I14d6fm0"4H5V6Z4z
crop-7-5,crop-landscape R9KH5U0I14d7fm0oH5V7Z4z
crop-din ~m0"6H5V5Z4z
crop-free M3Kv4NV5h4V3H5)&#m2}H3v4I4kH5J14DhG[h4)#&vGnJ0(6hG[h4v4NV5f
crop-original R9@H5U4pZ4d5fm0"6H5V5Z4JgB4j?1&?5@%4(>6&<6L6%"7Z1z
crop-portrait R7@H7U4I10d5fm0"6H7V5Z0z
crop-rotate M7+7#1+9A10%}%P"%"3H0a12oF"1>5"1q<4, =6*03L8;#0:5zR2B5,q*34,*66B4l3;1@;^<3(<3A10%}%P#2%"1H24A12oFoB5,R6"4NV8fhj[h6J-8#V4H6[H4[Nv8)##h8[NkNkz
crop-square R8DH6U2I12d6fm0"4H6V6Z2z
cruelty-free R6;4"4%2a6OPy9*84A15<"5<F"9Kc0(>5y4E&E(%4,E>6#B6gK>7C10>6DB6Y%4#X#K?4#K@B5KKc0@;7"?6XB1#>5Y=8a6OPy9;4ci+1(=6"<7(=6#>8a4DFDDc1%5,#%i6#%i6s>5%6#%%6a4DFDGc0(=1(:6&%7(=6&>8M9<5o/A13"3PXKqB1y2:2u7c>4<1@/4#?1@<8X=4qy:8(:5%3m1:5D%5c|8,i*34iy5s/2y5%y5%<4%?5|2?5i?5R2"9%ci5,(y2((s+5i"i" /2" %w5"("m1%&?5c|8,i*34iy5s/2y5%y5%<4%?5|2?5i?5m0gB8c:4G>3#+4-7<3@<8-7=4q:/5:2>7c0@:2(<4K?&<5X/a3@F(:5i3
css M9%"4v(H11v%Nv(n%a^P((V10q:u"(h3q1 :""{H13vin{N%q1 :""V14q0"("hEa^P((m7%"h3q1W(v(%q0u((n%v(Nv%H21v(q0u((hEa^F("{%q:"""N%{nV13H16{q:"""m-9gq0u((H4a^F("v4q:"""h3q1W(v(H6%v%nvENv%H8z
currency-bitcoin R7B6"1%7A4DF"5K:3V3n[nV3H9[H6[N{0H6[h3[NkN[Nka4DF#B6-7+3R0Xh4c1:,# >##su#&#hGJ5}hgvGh5c1:,# >##su#&#
currency-exchange R2;9"1:c(?8i9&=4u6&=4(>,(B2":1(<9";1(<9"<1W?9>9">"<4l1%8*67A3+@+F"3O/4V5n{/6a3B6@B6F&+9#>6c0#/7#/5#>1@<5@<^%8%6#/8"B7#/8#B3W:3(B5"=1(>8"=1(;2,&<4(;7&+&B9l(=6=7a4:D:F#>#>6V19Nv(/4c+*09#>i9#>E/2,(<9*61&=1EB1E+4M3#1H1vjh6[H4%2A9bFo#1a9bFb-9Na1^1P&0O<3J&-9a1^1P#0j<3V3Nv6hjV7N+8A9bFo@a9bF-9bz
currency-franc R8KV3H7{3H5[Nv3NvEh4kH9vEh8kH9V5z
currency-lira M9Y?6V3Nv4%1L15K[<6lG#%1B1#<5L15b?2[<6lG#%1V19a5KFKgNa7XP-7XH9vg:6lE";8k<6l3(;8k<6L6"3k<6z
currency-pound R4#1c1>3,@=2(:7DEl(?5*88C16"8/^5<3"9"4"9H9:a6/O/F"+2gH14kH9;2C9}+2Yb=YYa3%@%PO?8(/2L16=3OA5%K%FOYc0"?8?9#>"+9DH6[N+7q:3+6:3"c0#?&=D&=D[z
currency-ruble R3%@H7v9H5[N[H5[Nv3NvEh4kH9kh4%a5%K%W,,(1m0bH9V5h4%a3%@%P,X
currency-rupee R3=6Xa3%@%FE:6&H6V3Z2[hE/6q?3;8"B5#H18[nB2a5%K%Pg+8Khy3l6?3Xn?7L7"4kh3%a3%@%F@+6EH6V7z
currency-yen R4"1h4[hg[h5[hgv4nvGH6kh5kH6kh4L5@N+l4=X<L16=@H19z
currency-yuan R3<oH18[hgv7nv-7H6kh4?L5@N+l4=X<L16=@H19z
curtains M20"9V3H4{6H2[N0kzM8/oc2(<@%G@;-7 <@";K?@;XqE/#<E;X*6G?E;-7
curtains-closed M20"9V3H4{6H2[N0kzR1KN{4nz
cyclone R2Ya4DW!8DDF,-8m0Oc(:,&u&&s>&#&# >##u#&#m10j%3V5<5A36@6FoDc&:5,G:1;6g%4#/4:3*85+&+"B1G/4H5<5A36@6FDoc0#:5;6D:1#/4K%4*85*14&+wG/4(B1[:2C3>5"9/3X+4#0o#0c2:5,D:1*86K%4&/4*14;5w#+(B1D/4N:2A36@6F#0oc0&:5*86G:1&/4g%4;5:3#++D/4"B1R2"8a6OW" B1(2B1A6OPo"8
dangerous R5?@H8<L3Y<v7+L8<#1h7+l5<g<V8<zR7"5?"5?"7o"3<Y<"7X"5?l3?E?L7Y<Y<Xl3?@?L15?X"7Y<"3<oz
dark-mode R2@a9bW,bbl*1ra5KPG+#<K+K+PE:-9;z
dashboard M3"3h8V3H3J0Yh8vjH3J10,h8V11h-8J0(8v6h8V3z
dashboard-customize M3@h8v8H3J10,h8v8h-8zM3"3h8v8H3J15,nv3hE[h3v3NvEh3khEz
data-array R5D[h3{2hE[h5V4zM4#0h5kH6V6h3V4H4z
data-exploration Rxa10}F-9/6"3?7L8}%l3<#?8L14%8}H13V8h5v5nv(%8L11+^6lE/9&?9G+D+A10}Fo#2h8)#&v-8A10}Fo#m7%"8%ci5,]
data-object M4X[a^P("H2v4Za^P""[a3@F@@h3kH7a^P((kc0(<*84&+2&&;3v*34C5:6"1+2O}<ObV7a^P"(h3V4H7a3@FE@m17@a^P((V7a3@FEEhE[h3a^P""[c0"<;4#+x#;3v<4A3@F"8"5[a^P("hE[h3a3@F@Eka^P"(ZvGz
data-saver-off,data-usage R3#B5v3B3c3<9+9O@<9OO>2c0 >*18"?5w8#%4l2="%3c%6(/4;8&=2;8GB7c0g:8E>5-9+5-9-9>5R2"9cE;7,-7E:3-7-7c0E%3#=1j+3Oj>2V2B5cgB6%-9D?6-9b>5c0K%2D+7}b>9}c3<1,O/4(=1YB6GB9l&=(%3A6>5O>5Po"9
data-saver-on R1Yv3H8[h3v3NvEh3khEV8J2g>5v3B3c3<9+9O@<9OO>2c0 >*18"?5w8#%4l2="%3c%6(/4;8&=2;8GB7c0g:8E>5-9+5-9-9>5R2"9cE;7,-7E:3-7-7c0E%3#=1j+3Oj>2V2B5cgB6%-9D?6-9b>5c0K%2D+7}b>9}c3<1,O/4(=1YB6GB9l&=(%3A6>5O>5Po"9
data-thresholding ~m-8<K/##@=E?"+"+gK:&&E@rrzM5"6Z?L5"7?J;@@EZ>lE@J4,@EZ=lE@J3?,@EZ?lE@J5%,h(?l1?(?z
dataset ~m-8"4H7vGh4J0jH7V7h4J6OhGvGh4J0jhGV7h4z
dataset-linked M8B9"7H7vGh3=9c>5*63#B9(@<1(h6q%W B9V5fH5U4ph3;1a6OPy2GR3Xh4v4hGzM7Xh4v4H7J5"1c0(:>&#&Nkna4DW!8NknaxP&&m8Gn[Nc1:,# >##su#&#n[Na4DW,,-8mj@h6[hjz
date-range M9"1H7[NJ4,n[NJ4,n[NJ2-7h(V2n[H8V2H6[H5U4)##Z4d6fm0"6H5V9Z4z
deblur R2@{8a9bF,(8M5"4a^W,#W"W,&,m0Da^W,#W"W,&,m0-8a^W,#W"W,&,m&%,a%%WW, %%W,(,M5Oa^W,#W"W,&,m&%Ya%%WW, %%W,(,m7Xa%%WW, %%W,(,m0(8a%%WW, %%W,(,M9Oa^W,#W"W,&,miYa1%"%W,@W%"%W,E,m0Ga1%"%W,@W%"%W,E,m%Ya^W,#W"W,&,
deck M22bo##bh9{3NV9zM4:ol& +>D<V22NvGNv4NvjH4>J15DH15v6NvGNv4Nvg<l;G<&wz
dehaze M2"5%[N0kJ0g[N0kJ0g[N0kz
delete M6"9I8d7H6zR9DhE%l((hgl("H5[Z4z
delete-forever M6"9I8d7H6J2%-7:"+r#:##:&"+"+&#:##:r"+&:&&:#rr#&:J7-7>((hgl("H5[Z4V4z
delete-outline M6"9I8d7H6zM8bh8{0H8J7%g((hgl("H5[Z4V4z
delete-sweep R5"6h4[hGJ0-8h7[h-7J0Dh6[hjzM3"8I6d8H3zR4KhEl((H6L5KH2[Z2z
delivery-dining,moped R9XfhE[h3[=5L13%2"4H10V9H6a4DFGDv3Na3@W,O,h4+8L19}<5zM7"7a^P((Na^P("M5Oh5[H5J14Xa3@W!6@@F,jm0Dci5,]
density-large M3@Z8[H3J0"6Z8[H3z
density-medium M3@Z8[H3J0"6Z8[H3J0-8Z8[H3z
density-small M3#Z8[H3J0"8Z8[H3J0jZ8[H3J0jZ8[H3z
departure-board R6"a7XFg?8@B5lB2*03Q9=4@>9bDcG+2,-8 %-8D{0c0 ;8<9"=7"#/2V22a^F""Za^F"(v(h8{a^F""Za^F"(v(?8c=1i5"(<4"&/2vEB8A7XF"6"M4%"9eM3"3V8h6c0">6;1@?3#:1KJ10%Oem2%ja5KW",(0KKPW0m%-9H15v5l3=x:6?5(/3&;7(=8z
description R4#H6U6I12d8J2"6H8kh8J0GH8kh8JEgV3%L18%bz
deselect M3"3NkH3J4YNkH7J6(8n[NJ6,[NfM5#1kH3q/";##m&GNkH3J8DNknJ8-8NknJ0GNV7nJGGNV3nzM7;KXD/V3N[J12o*8*8V15N[J1+D/L2;#;"+D/D/XH3[NV7;lxV17h7/lxH15[Nv(/l2;#;zM9"5vE/l3/@/J6&;V9hE/l&&H17v7/z
design-services m16/4"1%^%7(%7E?5E?5(%7"%7G:4G:3)&;3,l(>">),#;3l4:3D:3L3"7/5V21h3?5l4?6G?6D:3D:3)#;3,l1>(>),&;3J-7B6w4L5B4O>4l1;9(>L8/O<1XB2X%l1+^+^:9(:9"+5"+5J7;8X;9G:3G:3">(>"+5"+5(:9":9"+^+^:9(:9"/7"/7J3=5(1>2a^F,r1l&<4&<4cw7w7(:2|9r1,l(;3";3@?5@?5z
desk M2O{2NV8Z0{0Nkh4[NV6J18#[hGV8JGOkh4[z
desktop-access-disabled M23"6axP&#h(l&&h3V4H6L4#Z7axP##Jg%#&&J&=,OO"<(<G?G?&&L1/";,@:l^V16I7[H8[h8knkzM3"6V6:l9>b>z
desktop-mac M20@H4U1I6l&#{h8v(l&&h6d5f
desktop-windows M20@H4U0I6[H8[h8knkh6d5f
details R2@##1N0J1OK=}H13J&,{0H5+z
developer-board M22bV7nV5fH4U4I14)#&kNknkNknV9JG}H4V5Z4zM6"3h5v4H6J6jh4v3hGzM6Xh5v5H6J6Dh4v6hGz
developer-board-off M7;KH18{0/l1;";H22knkNknV9NV7nV5fH5;zR2b/V7h4v3hE/zM9;XH11{/J4DH16[/zR8#1h/l2<#<"+rLx:?@%#D;V19q/";##zM4"9V6;lxV12h3/l^H6v4h5vE/l^V17N/lxz
developer-mode M7KZ0[NV3fH7)&#v4NJ8+"1=L20olG=G=L14Y;l3/@/E/@/zR0"5/O;o}Y;Y=X+Dol4=D=J7@;H7kH5v4I10)#&vGnz
device-hub m17"6GGV8;a3@W,&,V12lGDH3v5h5vEl4G<DD<v3h5vgz
device-thermostat R5"3V5a3@W,j,v8a5B1KB1W,O,mG-8c0i5+5("(s1 +5""h({Z[h({Z[nz
device-unknown R7"H7U8pZ0d3fm0"8H7V5Z0zR2O?2a3+5@+5FE%@+7Z?5c0u3;2(?5"?5(?5s1?5;2"?5"?5c0"?5&=3"%7&=3D+5Z?6c0(>6#=2&:9#=2G+5A3+4@+4FoO?2m*88Y;Z?6{?6h(?6z
devices,phonelink M4OZ8V4H4U1H0v3Z4vEH4J19#hja^F("{0q:"""h6q1W(V9q0u((m(bhGv-7h4z
devices-fold M20@hE)&;(;lE"<AxF}D<V19I8d5fm0"6hg<l1i)"<(;V5h3zM2@N[H2J0"6N[H2J0GN[H2J0GN[H2J0GN[H2J4GN[H6J0"6N[H6z
devices-other M3OZ8V4H3U2I4kH3J10OH9{;a3@F,D+V20h4v(;a3@F,G+J&K%eM22Yhja^F("{0q:>""h6q>*^(V9q*1u((m(}hGv-8h4z
dew-point R2o>8V5B2q0*85w(%3t(B8(B8Q9;4#B2b#B2t(%2<9T6+@+9OKB2v7>6q*89?1r5"?6i7"B6i7#/8W<6=8#%=8":5";3";^:5=5#%1=5t2%1*65";3(;1q=8(:4=8&%,(/2i7&/8T12o>8m&B2(>6H8B2vjq0w3/8y3/8*31?*31t?<1/8?3V6H9v>8h>8V9H9v>8h>8zM21O%2q0*33|3y5|4w3i2*82|8wi2*68l|3|9|3/9q|4/8i2=8|8<9i2;2t|3?5q0 =1+5"B5+4+5"B5+5t1B5w5+5(B5mE>8@q0*33|4y5|3w3i4*82li1*68|1|9|4/9i4=8q*3<9i1;2t|1?5q0 =1+2"B5t1B8+5q=1WB5w5+5w4+5(B5m3>8@q0*33|3y5|4w3i2*82|8wi2*68l|3|9|3/9q|4/8i2=8|8<9i2;2t|3?5q0 =1+5"B5+4+5"B5+5t1B5w5+5(B5
dialer-sip R7@h(v5ZJ&#nV4NV3hEv3N{n{h3J3&v5ZV6NV3Jxh(V4ZJ0}%q(;,E=*6a^F( <l&/#/a15"5Pj=j=l2/&/q%i<(A1^1PY%Dq0u((H4a^F(""7"7F"7"7q1W(vE%q0u((
dialpad R2"9c(:,& >&#s>####u#&u&&&M6"c(:,& >&#s>####u#&u&&&m0Oc(:,& >&#s>####u#&u&&&m0Oc(:,& >&#s>####u#&u&&&m12-8c1:,#u#&su&&&& >&# >###mjYc(:,& >&#s>####u#&u&&&m6,c(:,& >&#s>####u#&u&&&m0jc(:,& >&#s>####u#&u&&&mj,c(:,& >&#s>####u#&u&&&m0jc(:,& >&#s>####u#&u&&&
diamond R2:6@h*32L9/1Y/5h5%8J4<K/5h5:6L19@hg:6J4>2"%h-8=3V20:zR1/5#0:V9?5H2=2zM7%4Y/5L10:6@H5L2<8Y/5z
difference R8#3H4axP&&V7N{4Z4zR5"H8U4I11d7J1%"4hjkh6J0jn[nV9nV7NV5N[Nz
dining M20#H4U6pZ6d4fm-9Y<axP(%">3V19H8vj?7axP(%(>3V6%c0|8/2i%is%/2%%V9h?5V6%c0|8/2i%is%/2%%V9H10V6%c0|8/3i%i/8, %/2%%J4%8#/9*08B3V19H14vj<8l*08*04cu7w7(=7(?(=7E:8,(;8":3E+#%E+s2%"%3#%@+1c0"+8y#?1(=7@:8
dinner-dining M2"9N0l&#H4zM5OZ{H5J0&Z{H5J4,{H7V4J0@H7V6NJEY/3qi4:7( +7V8ZJ&"/9qi9=6*84"+8Z6;2qB2|4B3ia5%K%F(0%8&:A5KFX%"5q|5,iB4V8Nc1B3B6">u6#&Z0V5H11c*1(B5u7(>7&&H3{Z{H3{Z{H3{Zz
directions m21+}=-8-8)&;,l-8Y),#;l8Yq1+"/#;,l8-8q1/r,&;m-7>@>V12H10v3H8vGq:u"(h4%V7%L17"1z
directions-bike R5%K%c1:,#u#&su&&&& >&# >###M5oc&;,g#/gKs2/KKKK&/Kg&/gggm0Y%c(>,E%(=E%E%s1=E%@%E%@%"=@%@%(=@%E%@%m5;(0#+&+;;a7XFK:#:V9c(%,&?*6E=(%l(>(>ciw(*6(=*6s(:/r=L7;Y+cw+*6>*6"+, =/":="+L1^4v5Nvj/zR9oc&;,g#/gKs2/KKKK&/Kg&/gggm0Y%c(>,E%(=E%E%s1=E%@%E%@%"=@%@%(=@%E%@%
directions-boat,directions-ferry M20#1a7XPG(<2O>O>P-8,A7XPD#1H2[Nq2B9*02Du9a8;Y;FY,bbFD >9NkzM3>5"9H4c1=,@B2*88D& >8":x+#D#s3B2*88D&c>8":x+#D#hB5l1;9j=8q:2w*06y8c*18*38*34w2*6iL20}=2V6fhEV1H9v3H6)&#v4=2l(/9+2a^F*66"/8zM6OZ2v3>7L12YOb>7z
directions-boat-filled M20#1a7XPG(<2O>O>P-8,A7XPD#1H2[Nq2B9*02Du9a8;Y;FY,bbFD >9NkzM3>5"9H4c1=,@B2*88D& >8":x+#D#s3B2*88D&c>8":x+#D#hB5l1>j=8c:1*37B4(B6*66(/8L20}=2V6fhEV1H9v3H6)&#v4=2l(/9+2a^F*66"/8zM6OZ2v3>7L12YOb>7z
directions-bus M4"6a3@F"#/V20q:"""Zq1W(v(h8{q:"""Zq1W(v(;a3@F"&/V6c0E%E=G-8Gs-8 %-8DJ3%"em9,em1%jH6V6Z2z
directions-bus-filled RxcG,-8 %-8Dv9%q0"%"#+V20q:"""Zq1W(v(h8{q:"""Zq1W(kq1("&%V6c0E%E=G-8GM8%"6em7,em2%jH6V7Z2z
directions-car R8>2OB1A1%"%F"7%Kh(1a1%"%Fr2"B1L3ov8a^F""Za^F"(v(Z2{a^F""Za^F"(v-8zM6%"6em11,eM5"1l1%G%Z1L19"1z
directions-car-filled R8>2OB1A1%"%F"7%Kh(1a1%"%Fr2"B1L3ov8a^F""Za^F"(v(Z2{a^F""Za^F"(v-8zM7%"6em9,eM5;^0l1B4EZ0/9l1B4@z
directions-off R2;}h?V7%L17"1l(="=@+@+#=&=q1/r,&;l-8-8)&;,L8K/J(0-7/L1+D/K/Yl&=#=),#;l8Yq1+"/#;,l2=&=@;@;"+rzR0"5H8vG:lxz
directions-railway,directions-train M4"5%A3%@%FX%"9L6#0%v%Z2viL16%"9a3%@%F@%E%V5c0E%E%8G-8Gs-8 %-8DJ8"%c(:,&u&&s>&#&# >##u#&#m6-7H6V5Z2z
directions-railway-filled RxcG,-8 %-8Dv9%c0#"=@%@%@%L6#0{Z2v(l(%(c2,@%(=@%E%V6c0E%E=G-8Gm0"4em6jH6V7Z2z
directions-run R3+9K+8c1:,#u#&su&&&& >&# >###mE="3>"G+#:#v6Nv-7%l&:& =Ec1<"%@<#%K%#%kc(>,E%(G<&+l((=cw*6(((?(*3,i:*8:lg/#/v4?NvE+l1;y(=Y:G>(w#z
directions-subway,directions-transit RxcG+,-8 %-8Dv9%c0#"=@%@%@%L6#0%v%Z2viL16%"9c2,@%(=@%E%V6c0E%E=G-8GM7%"7em3%jH6V6h5J5%Oem1%jhgV6h5z
directions-subway-filled,directions-transit-filled RxcG,-8 %-8Dv9%c0#"=@%@%@%L6#0{Z2v(l(%(c2,@%(=@%E%V6c0E%E=G-8GM8%"6em2%jH6V7h5J4%Oem2%jhgV7h5z
directions-walk R3%K%c1:,#u#&su&&&& >&# >###M9;Y>X#3N:l1;-8#:#v6Nv-7%l&:& =EC14;o"6;"3"9"3kc(>,E%(G<&+l((=cw*6(((?(*3,i:*8:L6Y<V13NV9=z
dirty-lens R2>5"9H20V7H4{2h7/4c:4u8+2&B5*16&+3*89i9(/7#B6&;"<5(<9(:2"B5(/9%E/7|2y9&/8<6&+(/4*08("+9y4"%1r9s(B3(B5|5(>1c/2|4?1|6>1*19?9/7"%5";x%^:9"B3*66(;8&<5,&;6"=4w4"<1#B8#=5#+4">4%x=5G%5D+1&<3";5#<3E+3#/7&;5DB1<4"B1#:5(/#?6%3=4";3EB9;2EB4"=6B6;3#+1%5"=4#:2(:4";6E(B3E;1B9*39%7*09"+9:3#<3M20KaxP##{2axP&#H4axP&&V7c0(:>&#&h3:7L9@h6l1;3#J(;6"3B1a;6;6W",(?2;6;6PW?2
disabled-by-default M3@{8Z8V3J14o=L15="7o"3+Y+"7X"5=l3=E=L7Y+Y+Xl3=@=L15=X"7Y+"3+oz
disabled-visible M21>9o<4#2oa10}W,(1B4b>5bbP&<2&=8A8YPDoa8YP"=9G>l5=6K=6q;4*6";2(L7:K=9A8YPoDa8YPX>8X+5q1B7<3#B1;9R7"3a7%X%F-7D%c1:#=3@;2D%XD%s5>(;7XG%a7%X%F-7G%m0Xa2%#%P,g#%#%P,Km1%&%a1%"%W"EW%"%P@,
disc-full M20"6NknJ0-9v5NV7zR0Da8YWP6YYF,(6m0}c(:,&u&&s>&#&# >##u#&#
discord R9/7K<3A17"7F"5Dl*07B3c*18<3*39?6i3"B9a16"6FG;,c*14*34*35y6i4(B9Q9B4DY>9Dq&/5+G/7"<3l*03B2a17?"7?FEB7oA17"7FO;6#0qB5B1B7*02=*82"B7(?4B3*07*04*09*85*33(=4y8*06*05*01*11l<3|5a::P B7*0^2+o+F}%5, ::P B7B1l<3/6qB6B6*01:1y8+6(=4?8*06B3*04B9+8>2"B7"?4B4B2B9B1a17"7FK/8&?"7="7=FE:4(1>7M8%2"4>1c(B3,(;9u5(;9&:2s;4&:2";9&:2c1B6W>>6";9#:2W:7*84#:2(;9#:2m6>7,c(B3,(;9u5(;9&:2s;4&:2";9&:2c1B6W>>6";9#:2W:7*83#:2(;9#:2
discount R2?9#1@"1/1[c0 %3/^B4%9"+1l7?9X?9)#;3,l6/1j/1),&;3Jr1E%9)#;3,l6/1j/1),&;3L12=3%8AxF"1/1,H5)&#v6/1c0 %3/^B4%9"+1zM7/5@a1/5"/5W",#%"/5"/5P,&%
display-settings M20@H4U2)##h4[h8kh4d5fm0"4H4V5Z6zM6Y/5h8{%H6J10%"%H18v(%h(%V7H15v4Z%Jj%#%h8{%h-8zM7%"5H9vGH7%{/5H6{%Z%z
diversity-1 M2"4axW,D,##W,G,my8@%8AxFW9+3V21h4%v(=1qB2(/6=3&/9a7XFE>1+8R8"4axW,D,##W,G,m4?8@%8A7XF#0"7qi8,(:3:=^B3=3#/9V21H24v(%7c0*81w8(%3(/2(;5mj%4u3a10+}+F-8+8,A3@FO"9<9V21Z2v(=1c0(:8*68&/6(?6&?4M9oa3@W,O,@@Fj,mj%2(:4A6OP#Y=C2OB2DB2DO=Dc2=8,@;2"?4K+@%9C13%7K?6"4?D"7+D"9>8D#2OBx2Y=q0":3w8#/6a3%@%P"%3"+4c=(/>5&+2>5E?C24D>#1:#"7+#c&B9,GB9>7g+#%1A7/X/FO=#C2>#,D>,Y=c0"/8<5#%>6@?<5*62;8(:3"%2r4
diversity-2 m10:"5>"+2r2C8?9oB5X}+1XY;5XX;X;XY;5Xc1:1W%4=5#=8#h>3c1:2(<^%3&#=8& ;7W%5%4"?7"<2a9bP#B3B2A3;@;F"5:5Kq*17B1*35B4a3@W,g=,q*18*03*35*04A3;@;FKY;5c0#+xB4D<1K:XB5m12+<4a3@F(*35q:1*14/1|8a3;@;Fr1g/6c&B9(/1G?6*39-8=5>l%2">4c3+7(:4K?9(;8X:4(:>1%3"/"=1=8#%3i6>6(<3"EB7"<2lw7;1c%8"=2>7#<3<9@<2a1;";P&%3=8q*09*06*17*13a8YP(B3"?3l/:4a3;@;FK/6r1qB8*15:4*32<2+1;=9a3@W,#>9g/1m(0:8&/3cy4@%8(/7K>5&=2O?3u1%3& /4&%3*68i6u6|(=6<9E<2lw6*81c(?*31&%*33EB7(<2a1;";P =8&%3q:4*07/9*11a7XP*82(;5q|4:w8/3a3;@;Fr1K/6q::4/1/8i1B9( <5a3@F@K/q+8|8;*69B6:7:4<2a3;@;FK/6"+1c2B9(/1#?1E>3@%5-7>4z
diversity-3 M6<2"3B1c>6B2";5%#+5"<4A4DFo"6c1/9,#%*62@/3(=6A3:@:P"7=8"3cy2(/2E=&g=8&sG>6?8g=8#B1M4"3a3@W,,j@@F,Om16,a3@W,,j@@F,Om-8Ea3@W,,j@@F,Om9DhE/7cy7,(<5+5(=8>2*04B6(<6#B8GB5#B8a5KPGB5&B8c*39i5(u2(=8u2H3)&#v4h7k/6a7XFY,V20h7vGf
dnd-forwardslash,do-disturb,do-not-disturb-alt RxC6%##O%#os4%}}}}G%}(0S17%#o#M4oa8YPo>j<L5?"6>A8YPDom8Yq&?,G>(?L18<X:A8YPo#0
dns M20"3H4a^F("v6a^F""Z6a^F"(vja^F((M7"9c(:,&u&&s>&#&# >##u#&#M20@H4a^F("v6a^F""Z6a^F"(V4a^F((M7bc(:,&u&&s>&#&# >##u#&#
do-disturb-alt,do-not-disturb,not-interested _m0"8A8YPK?X:l11/"1/A8YPo#0m6<E:L7:K?A8YPoDa8YPO<o>
do-disturb-off R7"1[h(:7l4%1D%1A10}F#2o}}FO+9@=6L13;3"1zR<9D/2l2/7#/7A10}F#oa10}F"5%1Y<4l2/7#/7"+1r1L2;1#;1zM7"1Z:7lxH7z
do-disturb-on,do-not-disturb-on,remove-circle _m5"1H7kZ0z
do-not-disturb-off R7"1[h(%l4?D?A10}F#2o}}FO<@;l7/X/zM2<#<"@%l2;#;A10}F#oa10}F"5?Y/l2;#;"/(<L1^1zM7"3kZ%lxz
do-not-disturb-on-total-silence _m0"8a8YW",(6YYPW6m0(4cE<,j#?jOs2?OOOO&?Oj&=jjjm3XH9kh6z
do-not-step m1<9D/2X>X>c:8/:8%*01?a%%Py,L6;7"1:q*17=w5":2l1+"+c///%1, ?1a%%Py,l(/7(/7q*36+4y7;l1/8"/8c///%1, ?1Q6/"6O"6c|,|6*05*35*15l(<8(<8c*69+6(<9?9(>7"B2AxF""7<7V20h9%l3<3E<3K>4K>4"+1r1L2;1#;1J17:2"1+6r1r1D+8G+8L23"1/J2<7j=G+8D+8-7:-7B9L13;#z
do-not-touch m13}:7l&%&%V2/5a1/5"/5P#%,J7#%8v-7%a1/5"/5F&%,V11h(V3/5a1/5"/5F&%,v7>2l6OzM9%D/5C9%@%6Y>4@Y/5@c*67,(/%3(/4":8L9%O=7J3%K>2l&%&%V2/5a1/5"/5P#%,J7#%8v-7%a1/5"/5F&%,V11h(V3/5a1/5"/5F&%,v7>2l6OzM9%D/5C9%@%6Y>4@Y/5@c*67,(/%3(/4":8L9%O=7J11=9"6>4L2;1#;1L1<9D/2l5=3K=3L7b;3v4<c(:1*64&%8r7&=r8c*17*09*34*14i4*14c|6,iB9y/6c*04B1(:6":1(:6":1l6;X:8c%7="<5>4#:8>4H17c=2W:8*19"=5i2l*02*02l1:5":5z
dock M8#3h8kH8J8&2H8U4I8d3fm0"4H8V5h8z
document-scanner M7@H4v3H2V1h5J15@V1hg[h3v3zM7#1H4vEH2v5h5J13Ev3hE[h5vgJ(,axP&#H7axP&&V6q/(;#&Z0axP##zR5YH9[h6J0@H9[h6J0@H9[h6z
domain-add R2XV3H2{8Z4khGkNknkNknV9h8v6NV7zM6"9H4kNJ0GH4kNJ0GH4V9NJ0GH4V5NJ4oH8kNJ0GH8kNJ0GH8V9NJ0GH8V5NJ14o[n[nknkNkN[Jj-8n[NJ0Dn[Nz
domain-disabled M8KN[huL12b>V9h8v8>lxV7H12V3H5:L8K>J8ON[nzR<";:@:#K{6Z6l3@"<(<zM6"9H4kNJ0GH4kNJ0GH4V9NJ4YH8kNJ0GH8kNJ2DkNlxz
domain-verification m16=};8r2r2G/4D/5&:2&:3L7+"3l3%4@%4zR9DH5U2)##Z4d6fm0"4H5V8Z4z
done M9"6/L4;olr"+L9"9L21Xlrrz
done-all m18Xrrj+O<"%"+J4/rL11?"6/X%oO"3+l5=K=o(2zM+"3+O"9l1+rL1;oz
done-outline m19?7KB3l1+"+L8+3"9:7lg=g=l1+rl4/D/J0&;3L8+3"3%4lG/G/L0"3%7L8+3#2L24O+3z
donut-large R1KB8V2cg %-9D;1-9}s4b%b}vEB8cEw8jE+jj>2s3j+4Oj>2R8>7"1H22cw7gG-8%3-9-9v3B8C16K%^8%4Y"8>7"1R3"8>2V22c5w7Y%3Gb-9hEB3A7/X/P"3"8>2
donut-small R1b:6V2cg %-9D?9-9}s4b%b}v-7:6c(w1&(%2&&;4s1&+3#&;4R4;6"1H22a9;4b;4F-9-9v7:6c1 <"%2>8";6";4R3"4;4V22c5w7Y%2G/5b-9h-7:4c*34;6*86"%4(;6";4
door-back R9"9V5fH7U4H3[Z8kJ-8jH9kNz
door-front R9"9V5fH7U4H3[Z8kJGjnkNz
door-sliding M20"9V5fhg/{6h(=V3H6U4H3[Z8kJ(0jH8kNJ6,nkNz
doorbell R2@Db{2Z6V9J0"4%a^P((Na^P("m4(%H8v(Zk<4c0(%4;2&;x/5E:6v|5c0w1<4y5?5y5s?5<4?5?5v/5c1+4<4#/5"=x/5@:6V15Zz
double-arrow R5%KH11l5XgXh4%l5-7J-7,H4l5XgXh4%l5-7z
downhill-skiing R8%D%c0":u#&#s&u&& >&#&# >##m&?2"6+?6/7a6OFD<4*17L2x2:3a7%X%Pg>5+6L2"7+7l%r1O>#%^?2G+4E%7E?3AxPYX/8l3+8&B1axP#>^:1l<3"B8a5KF#;3@:4l%2(="+3+6(:2@+5A7XP"3Y%9l&%3"+5@B3@+6&/2K?6@B9":x:j+4q=9/7"+4+1z
download M5#0Z4kH5zR9bhGV3H9v6H5l7Xz
download-done M20:K+"8?Dl-9/b/L5<blr"+L9%"6zM5"8Z4[H5z
download-for-offline _m(YV6Nv4h3lGDGGJ6XH7kZ0z
downloading R8<2D/6A10}F"3#B5[B2c1+6:8#?9?6@>"=2zR9>3"1NB2c|&B1(E;4&/1g<2L18<1X:a8YP"=2@>m(=2K>"+3"+3a10}F#/1g<2nB2a8YP(=2@;9R3"9>3[B2c2B1|@;4(K<2&/1lr3r3A8YP"3"9>3R3oV7nv5H7l5KKgJ&X>3[B2a10}P,(9>[B2a7>9X>9FW5;6
drafts M22Y)((?L12"@O<Q2O>#Y{0I16)#&J(0KL3?X;o@l8<D;z
drag-handle M20bH4[Z6zM4"5Z6kH4z
drag-indicator R^8c0":u#&#s&u&& >&#&# >##m&-8c(:,& >&#s>####u#&u&&&m0jc(:,& >&#s>####u#&u&&&m6Dc1:,#u#&su&&&& >&# >###m0#c(:,& >&#s>####u#&u&&&m0Oc(:,& >&#s>####u#&u&&&
draw m18;5}<9"B6(B6),&;3L18%KB9)&;3,l(B6"B6Jg=6&;3L4"6?6V21h4/4l9:9-9:9zR9"7%c0#:9&%4@%g@%i5,(w5((s+5("(c1%4,@y3@(%,w7w8*87(/3(/l1+8r8c1B7=3"?5"+7"?5#=8M4%8"3<5C3=^2?9@oB6@"1c0(;";9&=3@%6E<6C7%9X:8bO%6bOc0w1y8(&((/6,(;=1(;3=4*35+1u8+6r:2a^P*15(<8C3?3D/4D?6@X@s4"<2D@c0";7(>3#?2E=4@+7C6+2b;8K}%K"1c0 <1+3="B7;6z
drive-eta,time-to-leave R8>2KB1A1%"%F"7%Dh(1a1%"%Fr2"B1L3"1v8a^F""Za^F"(v(Z2{a^F""Za^F"(v-8zM6%"5em11,eM5}l1%G%Z1L19}z
drive-file-move M20Oh-8l&&H4U2I16d8fmjovEhGvGh4V8l5Kz
drive-file-move-outline R0=}+obl4DGDrrL12"4hGkh4zM4"8Z6V8H4J8(2h8q;W+=T22Y{0q0 ;*6"+T20#0H4q*8,r*6T2"8V6q0*8=rT4Dh6z
drive-file-move-rtl M20Oh-8l&&H4U2I16d8fm-8"1GGDGv3h4[hGz
drive-file-rename-outline R8+1K;"7/D%9)&;3,l&=8#=8L3"5>6V20h4B4l8?4-8?4#=3&=3c?9y8?9&B5,&;3M6/^8H5v(/1l8=6-8=6"/^/1zR1#0l4Gh6v4z
drive-folder-upload M20Oh-8l&&H4U2I16d8fm0oH4V8Z6zM8"3l1+"+"=(=V17NvG/l1="=L16"3lGGz
dry m15=5D;6*07*07a2%#%P*67&/L15#h(;9l*06+3a4<D<F"<@?2lB7B6c%7=2;2"+1=7#/l*11%9Z>1lB6w3a4/D/F(<E?1m4,*07*07a2%#%P*67&/L19#h(;9l*06+3a4<D<F"<@?2lB7B6c%7=2;2"+1=7#/l*11%9Z>1lB6w3a4/D/F(<E?1M9:2Kl-7:8O?9c*6%6u4"<5u4#:8V20a3@F@@Z3?5a1/5"/5F,&%H12v(h7?5a1/5"/5F,&%H12v(h8?5a1/5"/5F,&%H12v(h6?5a1/5"/5F,&%H8;6l1+9&=1a1:":F*12(/3z
dry-cleaning R9%6"1<6"3Y+4V7c0i5w5(((s(w5(( +5("(" +5""Na3@W,G#;2v=3lj%6#>2A2+#+F@"3%7vB1A2+#+FK+2"6H7v6Z0vjZ%8A2+#+F#^3%8v*01c0u5i6(;2r4&/1R8%8"4H17v(H7{H5+2a++Pw2w3qB1|7/5*38l6?5EO?5@a+2+2P*17;1
duo M20#h-8C6<8##O=6#o/8A9>b>F"1?x2C17<9#x2"7=x2oV4fmE"3E&[H7V9h7[l3&z
dvr M21@H3U2I5[h8kh5d5fm0"4H3V5Z8J&-9H8[Z1J0DH8[Z1zM7YH5[NJ0DH5[Nz
dynamic-feed M8YH6v7I9kH8J12gh-8)&#v6I8d5fm0Yh-8V7h8zM4oH2v7I9kH4z
dynamic-form R7#0v-9nV4h7l&KNJ&-7v7H4axP&&vEq/(;#&J-8?#;H4;{+Z%zR3Dv7H4axP&&V6q/(;#&zM6<O;H4;{%Z%z
e-mobiledata R6bV7H8{0h8khjkh6khjV9z
earbuds M6/@C4+@@D+@O/V16a5KF},V8a3@W"O,v7h*8c(=,E"/E/#;a3@F#;@/c1;:@/r@/E/V8a5KF(0,v8a3@W"j,V9h;c1=,@(/@/&;A3@FO/@
earbuds-battery M21Xh(V6n{h(ci5,( +5("v9c0 %5+5"""h4c%5Ww5"(V8c0i5w5(((R0=2OC8?6OX/5X%1X/5b<8v5/5c0"B4*84";8(;8";8s(;7*85(;7(;9vG?c:6B5<3B8%B8c1:,#u#&su&&&s& >&#v6=2C2"6+9@%^8K<8"8s3<8(%1@<8E<8V9<8c0(B4;4(;8";8(;8s1;8;4";8";8v4?c*18*05*35*08i2*08c(:,& >&#s>###s2u#&V9<8C14X%^2+9O}=2O
east m15Kr"+D=D=H2[Z6/lG=D=L15"9l7-7z
eco M6B5YB5a7XF*02b;8A16/"6/P"3<9}"6"6FY"9<2a7XFX>5(<7C19+3"4+7#0D#0DS9%3D%7OB5YB5
edgesensor-high M3XNv7H3JE@Nv7H0J22ENv7nJE@Nv7nJE-8H8U6I8d4fm0"5H8V7h8z
edgesensor-low M2XNv7H2J18@Nv7nJG-8H8U6I8d4fm0"5H8V7h8z
edit-attributes R7=3XH6<7C3>6X#b/4#os1>6KD<7KZ1/6c2+1,D<7&/4D<7gs(>6gG<7gM7/4"4+6l&%7&%7?y";7";7@%2E%2??z
edit-calendar Rx2H5axP&&V6q/(;#&ZV2N[h8V2N[ZaxP##v6nkH5{0h7J10:g ?ya^F,rlyya^Fr,ly?Jy?L16:#3H14k:l5<g<z
edit-document m19:7"4?2g:5K:6[:N:1l5:5g:5J;5E=6V8B2ljjH6q*84,r1%8i6%9i6"<8l*05"6B4q0 ?9%9"<8t1+3%8h6k>5zR8%2bhg%4V3%2J4:7KB2y1y1q|8*33y*33ty<3ly?1#:#:1?1y1q<3|8<3yt*33y
edit-location Rxa7XF-7Xc0K/5X"3X"3s7-7?5X(3a7XF-7-7m(%6}H9vr4l3<5E<4"+3"+3J4+5G+5y?r4r4?ya++P %4,l>>c:5:5:5<9, %4
edit-location-alt R3>5"3H9V8B5l5=1g=1A8YFo#cG/,-8@/2-8Y/q0D>8Y"1;Yj;2Y(1;a9bFw5&;zR^1N:2l6:6j:6&:2&:2L11Y;8J9?1-9L20"/9Q19=9""9/9"c*13,w8B7y1/9ly2?x:x:2?2y2c+*39+(B2B1r1
edit-note M3}Z1[H3J0&Z1V6H3J0Yh7kH3J15E:?ya^P"+,l??q=?W+ly?Jy?L12"8>V21N:l5<g<z
edit-notifications m17%8O/5"?7"?7L14<7"3H12=v(?7J3/7w4(B6(B6a%%Fy1,l*85;5L20X<7l;5*85a%%F,y1R8o/V17N[H4kNv-7a6OPD%g;vya1%"%W"@,v?q1/4<3#/^B9L10=}+V15h4=zR0#0h4c0":u#&#s&u&&
edit-off m12:3Y:3">3(>4@?5@?4(>4">4J8%8&%&<4&<4a^Fr1,l(;3";3@?5@?5L20?1Xa^F,(<7M2Kl6=3O=3L3"7/5V21h3?5l5=3g=2L18#1l2&L4@z
edit-road R8Dnv7>l2&zM4DN{6H4J6,Nv4nJ0ONv4nJ0ONv4nJ12%6E+1(:5(:5a1%"%F&:2,L14"6?3V20h3/7l5/9g/9a1%"%F,&:2mg>8K;6h(B3v(B3L19"3>7#0B3"5z
edit-square R4B6"7B2H6>8V9>4L13>2@h-8>q*85,r3%9Q3D:7@KB2{3>6q0 ;5%9"+3%8%9"+3%9Z3>6q;5W+3i9%9i8%9r3v-8>zM9}?8V15h4/2l7/2-7/2G/2G/2J13>2-8<rrq*61i6r3i6tr3%6l(B3"B8D/1D/2"B8(B8q%6i7%6(<9ti6r3
egg R2@C8%@Kb<3K"4a7XWW4,c0G=7E%(1-7(1m^5cE,g(>9gg,i5+5("(s1 +5""c0#>x+2@@@ %5W +5""sw5"("
egg-alt R9bc&&E-7-9-7g,-8D-8b%S7"9}"9c2,#@O@@,OEO-7,E(GEjm-7O%a3%@%W",-7@%@%P,X
eject M5"7Z4[H5J7(2L5<"5Z3+z
elderly R3%K%c1:,#u#&su&&&& >&# >###m6%XV23h(V12%c0|8|2iiisi/2i%{h(v*69a6OPE%1&%2A8YF"3"3lB3=9L15"6%V23nvgl(?8&%4L1^9lED(=(/L9"8<3V13qB1(?3%E<9l(%;5V14H6V9<l5+EB7vB1axP">4B3q%4<3;;5l?9"=7A4DF"8%"1c;3W%=7"%"%
elderly-woman R8%"1c(%6,&>2uE%8&/1ly9(=7C14:2X:"3=3Oo<4OY?2OO"6=9O"9N%l&:#;L8#3l3GNv4NvGB3L13"3l+9&?1A6OF"7o;1v=9Zv(c0|8/2i%is%/2%%V23ZV12%c0*83*67(%(%(%mj>-8B9q*1/8*1%9ps2u#&u&&&q*31,i9:A^Fo"a^F("""F =>1
electric-bike R9Xh*82l(?G=8AxF"4="H12[N=l1+6DhG;1l*36(H12V4H7[Z?5l1;2KH9>a4>D>FG=5E>9C2+5O;7,b/W2s2/KKKa4>D>FD>Gh4/a4>D>FD=5@>9K:K:FK/5gC24b/#1;X"9XM7;2"3cw":7r9#&;x(=8,E(<2EEs1<2E@Ec1<3,#+2;3#;xH5[J6/8&hrly3&H15a5KFu#m4>Dc(=8,E(<2EE,u3+1(?3"B5&/8l>6#=4";8*68u7&=7L19bc1=8,@"<2@@s(<2@E@m-8KH7l6@kh4ljEz
electric-bolt R4?#/D<"1%a^F ="?l8:;G;O;qw%W =%":,l10+-9<a^F*6(?L1^0l4>j;q<i*1(a^F(:,
electric-car R8>xB1A1%"%F"7%"h(1a1%"%Fr2"B1L3Yv8a^F""Za^F"(v(Z2{a^F""Za^F"(V8zM6%oem11,eM5Xl1%G%Z1L19XJ2"3h4kl6@hG[z
electric-meter Rxa9bFE"7%V22NkN[Nk%A9bFo#m2<oE@(=(%"<(/L9;"3l3E"+"%(/"<zR6bH8V7h8z
electric-moped R9KfhE[h3[=5L13%2oH10V7H6a4DFGDv3Na3@W,O,h4+8L19Y<5zM7"5a^P((Na^P("M5Dh5[H5J14Xa3@W!6@@F,jm0Dci5,]M7#0h4kl6@hG[z
electric-rickshaw M2^1:8V9?2c0w7*16u2w6(/8L16=@?2c*38w6u4y2(%4y2H3c(:,& >&#v8ph:8C3="6:6D?"7O"7s2+*84#;2&h8<7a2>96#>96FK;2(c*01(<*85&+&B1&;2R8+bH16V6:2zM3Kh4v4H3J3}ci5,(w5((s+5("(s1 +5""sw5"("m3&kh3V9H9V5h5v8J11#ci5,(w5((s+5("(s1 +5""sw5"("M7#0h4kl6@hG[z
electric-scooter M7;2"6H15v(a4DPDGh?4l(>-8+4AxF"5;9"H12[h3;9l1+O/5h*01A6OF"3B9"4H7;2a3@FE+2(>4@@F&<5#<8A3@FK"8c1<,#+*84#;2&M5"6ci5,]m14Ga3@W!6@@F,jm0Dci5,]m-8DH7l6@kh4ljEz
electrical-services M2^4a^F((n[Na^F"(m(@n[Nc%5Ww5"(sw5(((m-8Env4Nph3v-8hE)&#m-7(c0(:>&#&Z%a3%@%F,-7H5ci5,( +5("s+5"""h3%a1%"%W",@H7a4DW!8NkH7axP&&
elevator R9@H5U4pZ4d5fM8%Oa1/5"/5W",#%"/5"/5P,&%m2%Yh(v4H7vGH6k%c0(:>&#&ZaxP##J4%@L13"3h5zR3"1l2%G#%Dz
email,local-post-office,mail,markunread M20DH4U2I16d6fm0D-8K-8gV6l8KYgz
emergency m20;b/&E+L14Y%V3hGv5%L5/K;l&@+L8olG;#;#@+D;&?V21h4vg%l4;#?#E+L16oz
emergency-recording R8}%V6fH4U2I12)#&vG%l4Dv(1zR2ol3"?(";E(;V17H9vE<lE";((;L8olE(?"(;@";V7Nv3<l3(;"";z
emergency-share R2bcE:5,j#+1jO:5q0@?4OY;5Og:1O-8;5A5>6K>6Fobm0X%eR2Dc1>3,@=8?8D>5#B5lr^+1a5KF-7B8,L7B5OB5A7XPoDm7?8y7r^+1a8>7Y>7F(2?3*01L4/2@/2a1^1P"5%6B1
emoji-emotions _M8%Ya1%"%W",@"%"%P,ER2"8c&<,G/(?gGZ0c*8#<&?DgDm3%-7e
emoji-events R9KnV3H7[H5Ua5KFD+KKKF@=#>V19H7[Z0khGvE:a5KF@=EA5KF#1YV7fM5YV7Nv3;A3@PKYm14,a3@P&#;V7Nz
emoji-flags m14b(&H7V5?2c=*34"u8"(?2,(:u&&&s& >&#c0 ?4+"<8""?2V21NvGh5l1#h7V9J4YhGl(&H7V9h5l1#h5z
emoji-food-beverage M20@H9[+l1;"%/<v4<q0 %i%hGa^PiiV7/q0|/*3L8K+V3H4{0a4DFDDh6a4DFDGvENd5fm0KnV5NzM4"9Z6[H4z
emoji-nature M21>4D;8A1<"<F#0=8DH19=l*31u7C19:5#+3"8=1#"8#s(:5+3(/9"B4L16+Dh(B7ci7,(B8<5(/6;8*19%6B4":7%6"+8l;7%2w"/4a1+"+F +5"=2q<6/6?8/6+7, ;6*32l;1y;1?q<8<2;6<2+2, ?8|6c%*37=8(B4+5(=2l*39(/4;7i2c%1*31?4u2%6r8R8Xci5,]mG%1@%1A4DFob%8V8h({<8l*34*03a4DFE/6"?L6}%2a3@FE;3";x>4#>4F":2@+5DDF"@>1DDF@>^q+4=4":6" =3<"/9<%1WB1*17a3@F";2E;5li2(<7q/7|%3w3a4DF":4E:7H16v(h(%9a4DFu2(%m-8;2@?8q*38*14i7i1c*19*37*13i1*04y6a^P"/6*61l3:6":9c(:5=&=3":1E;1=9m6<2K=5a^Py6*04""Pi1i7cw2(:8B9&=5?E;l1:8@:3a^P*6^/8m1/1g<4*61(=1*02*03*06*12*07*11*09*09*09*09*11*07q*05*04*12*06L1^2+l(=*6a1>7">7P#=7:3##P :3#=7
emoji-objects m12@r:a7XFE<o:q???"%V19I<)@+,h<)#&k<q0u=(%A7XF"9}a7XF-7-7m2"6hGv(h4J0&hGv(h4J(%g=V14h(k=L9?b=l?y"="="=(=??z
emoji-people R0DaxW,D,##W,G,m5>D:cww((:&+(:H11a5KPggH4a7XFKO?V22NvjNv6NV10l4D"+rz
emoji-symbols M3#h8[H3J3bNV7h3V5H3[h3J6+b:8X?8-7?8"+2"+2-7?8X?8J=g=8a1%"%W,@W%"%W,E,m5Ka1%"%W,@W%"%W,E,R5%"1A2%#%F"8Y%V4h3V2hGv4%1A2%#%F"5%Oa2%#%F,Kmg?6D>6r^+1y1y1<5*35a2%#%F(?7G/7#%#%F(?7D/7l<5<5(B6"B6A2%#%FK%#2c=4W/8|4"?7y3l1B6(B6"+^+^+1r1r1r^+1r1zM5;5"4/q/*16<5*15c:5B1/3B3<5:5:9/:9%1, ?1l*35<5*35*36a%%P,ym0K=5q|:6*35:5c*15*01|3*03*35*15a%%P,y1l1B6(B6?1?1z
emoji-transportation M20%7}=6a^Fu7*66h-7:9cw6,*83/6u8=6L10"4?7lB1K%1c0 <8<1?2=9?2h=2c<8, =8*38=8y6V19h8{/4c0 <8<1?6=9?6h=1c<8, =9*34=9y2lB1(<7vG:4J-8:6<4h7:9l1B3@h-9/5zR2"7ci5,]m8,ci5,]mj-8ZV3H7v5H2{3ZV9h5V4h6J-9#N[H5J5jN[nzM5"5N[H5J0DN[H5z
energy-savings-leaf R2@a9bF-7B3"4=1L3"9%9D+1#1l1>7(>7A9bFo#1c2<,D=1*88O<6&=4A9bF#^2V3J3;3b/6g:6D=3a++Pi6*01++P*04i2l2+4E<3GB5wa%1%1P*3*89l5:6G=3a++P %6B1++P B4%2l&+4@<3DB5+c+5B4=3%9<;9
engineering M9"5c&=7,-8"<4-8D[Z6kc0&=6g<3G-8Gm13:-8:6B2*34q0*18*03*34l?4i8cB7*05B8*15B4|2ly(/1c*04*08*14*1|1*08l*86<5a3@Fi9*34l*13u3A//F#0/@hra:6:6F*17:5l*13>3q*32:4i9<4l*87*35a//F|1B8ly"/1q*06:3B4/2l?4%8), =8ly4%8c*07B5*08:5*04/2l?"/1cB4B8:4:/1B8l;7*35q/7/%9<4l:3>3qB3:4:7:5Z+q:4, :7*15l:3u3q<2*14%9*34l;7<5q:4B4/1*08l?(/1qB6*13*04|2J&=>1a1/5"/5W",&%"/5"/5P,#%m+2@>3i*87q*06*09*15*06l*62/5q|*15w2|4l*09*66A//F"8}h(q*1,*12:1l*09=6q|2:w2/4l*62|5q*1*03*15B6li;7q*04:B3:6l%3+1*02/4B2/4i3+1a:2:2F*03:6l%;7qB6B9:5B6l=2|5q/:5+2/4lB9=6qB2::2:1Zq:, :2*11lB9*66q/2*1+2|4l=2/5q:B3:5*06l%*87qB4*1*03*16li2w1B2|4*02|4%3w1qB7*07B4*17m&+2"=5a;3;3P*83*83c0w6<8*83;3*83s;3<8;3;3c0 +6*37;3*83;3M4?4bh8%3a%%F +9w9v*02a%%Fw9w9H13a4DF&E+5v>5c0 /8|2%i%si|2iiV4:4Q9%2DB1bDci2*01*68B6( :4V5%c0 /8|2%i%S7K?8XK%vu5A4DFKYh|6a%%Fw9+9vB3c0 /6/2+8+9+8M9"3a4DF@;6EH5:4A4DFb"3
enhanced-encryption R8Yh(V6A5KFXO[H6U0I12d10fM8>Oa3:@:PO/,[H8>zR6"6hEv3nvEH8kh3vENv3h3z
equalizer R0#0h4V4hGJj,h4v-8H4zR6b{1h4V9z
error _m^5nkNJ0GnV7Nz
error-outline R^5N[nJ0-8Nv6nJ1ga10}W!20}}F,&0m0"8a8YW",(6YYPW6
escalator ~m&Oh(?lgbH7a1%"%W",EZ?l5-9H17a1%"%W",@
escalator-warning M6%#c1:,# >##su#&#&u&& >&#&m9X%a1%"%W,@W%"%FE,m3#%n;4a1?"?Fr5;6lu2"<2L9?2Y)(?1(H5)&#v6Z%v7h5V11=1L12B3"6N/l?7(:V22h4vgZvE%c0*82*67(%(%(%
euro R5"8%A7XPb/"5H15l1&H8=l*1(v(H15l1&H9/A7XP"5K%q2+,D/"=L21K<A9bF"5@a9bF-8%OH3l(#h4[H3l(#h4%A9bF#^8?l(;(;a6OPG/"=
euro-symbol R5"8%A7XPb/"5H15kH8=l*1(v(H15V9H9/A7XP"5K%q2+,D/"=L21K<A9bF"5@a9bF-8%OH3[h3[H3[h3%A9bF#^8?l(;(;a6OPG/"=
ev-station m19?7X/3B1*01E?2E?2L15D%6l2:1#:1A2%#%F"5%ba2%#%F#%#%q%4W|1v7/1c0 %5w5"("s(w5((V14fh(V5fH6U6Z0v-7%Z%v5a2%#%FK,V9a2%#%Fy3(?7R8}ci5,]M8"8vG%H6L10Ov5Nz
event,insert-invitation R7ohgv5h5zR6"[H8V1H6[H5U4)##Z4d5fh(V1J3"8H5V8Z4z
event-available m16%"1((gD>&&:("@@/zR9@h(V1n[H8V1H6[H5U4)##Z4d5fm0"6H5V8Z4z
event-busy m9<"7#+&+#%#+"(&+&%#+&+((:&+#+L9<}l("#+#%&+#+zR9@h(V1n[H8V1H6[H5U4)##Z4d5fm0"6H5V8Z4z
event-note R7}H7[Z0J2-7h(V1n[H8V1H6[H5U4)##Z4d5fm0"6H5V8Z4JggH7[h7z
event-repeat M2^2V6c0(:u&&&h(V2n[H8V2H6[H5c(:,& >&#{4ph7kH5V10Z4[Jg<6Ya3%04@%04FO;6(c0(>3(%7E%E%E%cu5,(;2<8&+5"H18V18hGvGZ%{+3c>*88#:4r3@%r3c2?6,K#/4KKa5B02KB02P-9>"z
event-seat M4"8v3h3vEZ0v3h3vjH4J15-8h3v3hEzM2}h3v3H2J15@H7V5q/(;#&h6axP##z
exit-to-app m10"5="%"+Kgggr"+#=#=H3[h9?zR9@H5)&#v4NV5Z4{4H5vGH3v4)##Z4d5f
expand M4#0Z6[H4zM4#Z6[H4J9Xh3lGGGDh3v6H8l4DDGhEz
expand-circle-down _m0"3%L7%"1l1+r@:@@E"%"+z
expand-less m12YjO"+"+D=G=D=D=L18"4z
expand-more R6=Y=o"3/X+Y=O}l6OOjz
explicit ~mGOhG[h4[hG[h4[H9V7h6z
explore R2}>c*61,(:+9(:":s+9":":":":w9":(:w9(:(:(:_m2:9o:9L6"8l3;1-8:9L18Oz
explore-off m14/"4/rr(=(=||(/(/L5K#<#<"@%l2;#;*3%|/|%|<|+|;*1<|=v<l*1=v<L2oa10}F"^0h/l=|h+l%|h<l;w+*1;ih/l%w#;#;"/(<&=&=zM6"8l3j%@%@%J16j{/l|=v+l|%v+lw?*1+i;v/lw%g/g/L18Olj%@g/g/%*3/|%|<|+|;|<*1%|h+l=*1h<L1xa10}P}}
exposure ~M6Xh5{%H6J13oH5L19KJG%E[H16kNv(%nkh(%[nV16z
exposure-minus-1,exposure-neg-1 M4"1[h8kJ15XnV7+lE"V6?L18?Kh<z
exposure-minus-2,exposure-neg-2 m15B5"6/9#;6EB7q%6i9"B4(:8c+8i9%9y8;2(:7q<5i8%4(:7c/i8:9y9:9(:8q0*8|7r6ty8(:1a4DF(/6y1A6OF"6+7Kq(B4,(;5<2c*81<2( %1(<6;8qi5%5*84"<|7?|8"%N:4qB1w6:3*87:4w3+y5/7*31=8w9c+1*18=*18>6*18q+7, ;1:5<5:6%9+3c/4/7/8+<7=5a2=#=P|4#:6q|<8i6;3*34+6*88"B3lG:7D%5V18H21v(?1zM2"1[h8kz
exposure-plus-1 R0XH8v4H4[h4v4NvGh4khGJ10"1nV7+lE"V6?L19?Kh<z
exposure-plus-2 m16B5"6/9#;6EB7q%6i9"B4(:8c+8i9%9y8;2(:7q<5i8%4(:7t:9(:8q0*8|7r6ty8(:1a4DF(/6y1A6OF"7+7Kq(B4,(;5<2c*81<2( %1(<6;8qi5%5*84"<|7?|8"%N:4qB1w6:3*87:4w3+y5/7*31=8w9c+1*18=*18>6*18q+7, ;1:5<5:6%9+3c/4/7/8+<7=5a2=#=P|4#:6q|<8i6;3*34+6*88"B3lG:7D%5V18H22v(?1zM8XH6v4H2[h4v4NvGh4kH8z
exposure-zero R6:4o%q0"%*3#%5t*83"?qi4=6(<>5a4DP(?<qu3,(=9*3cy6*3u5i1(<1u5s*65(B1*85(?q*3(B5*3&%5kB4q0(%<&%5T9O/2c%4*64;y4"<1u3Q11B6KoKt1?/9c?6/9>5%"<1>3s=4>9;4"=9<"%4<#%5J&:1&<6q0u6*13(=2a3@Fw(B6"%"%F*64i8q*38|*86*19a1="=F(%?6q|6+w"B6c*14=6*13>8*13"=2[=7q0 >6:4"=2t+"B9c/6+2<9+8=4=1s%4:9;7:9=2*06;7*19+6*33=3*61<*64<9(B9:3u9:3(=2k=6z
extension M20%"1H19V7fhGV3%a2%#%Fg,V5H4)&#v3;Z%a2?#?P,K+H2V20I3;v(%a2?#?PK+,V22H17)#&vGZ%a2%#%F,g
extension-off R9;#2="8/#1hGc0&?&/E&?Es&?<&?@H5axP&&vE;c2?,@&/@&?s*3&?E&?V5>L1+D/l1+r"8+"8+J/g+V15a2%#%F,gV6fhGa2%#%Fg,H6;z
face M9"1?5a1/5"/5W!2%"/5"/5F,&%m6,a1/5"/5W!2%"/5"/5F,&%_m0"8a8YP-7>5-8;6}}FK/1g<7}}F}+1@>7A7>7X>7Po#0
face-2 M21>7"3%2v*04C23/^2<8#4}?8#4bc0E<1&=9jjjq*39,y8B6a5>8K>8F(0+4,Q6<9@O@C2=9@,K=9,bc0"?8?9@<8#B2D+8vB4A6OFW8c0@<1#=9OOOc1<9,#=7w8@=9(/8c?4:8"%1/8#<1/8s1%7*1#<1|8c1B2;#<"/8@=9"/8c3<1,O&=9Ojc0(?8y9E<8&B3G+8Rx1cG+1,-8E%9-8-8c0E?x%6j;5O-7?4vB5c0@<4#?2OB6OB6OB6c1/6,#+5*39@+5(B9c<1;6+9"?7+9#?2c0D+1E%9Y-8YM7?5"4a1/5"/5W,#%,a1/5"/5W, &%,R3?5"4a1/5"/5W,#%,a1/5"/5W, &%,
face-3 M7?5"3a1/5"/5W,#%,a1/5"/5W, &%,R3?5"3a1/5"/5W,#%,a1/5"/5W, &%,M22>^1>6C22<9O<2"7=6#o#S1=1O<2"B9"1>6lub;6c*^:7;x:8##:8Z9=2c1:8,#:(B^>9&:8zM4%4b:3c;7%5";9;7#>6;7c1;6,@%u3D%&<5C13bB7"4=4}"6%}c1B7,#B9*3x>6*87c<4;9%4";6%4#;7c0D+1E%9Y-8Ys-8E%9-8-8c0(B1/(>8%4&;7
face-4 Rxqr4,&?5<9A5KFK,a5KF&=1b/5A10}WWxm0"8cG+1,-8E%9-8-8lB1*15c2=u8D=8&>9K?4g%5a9>b>Fb>2@+6q<2"B7<3#/4c0D+1E%9Y-8YmG/5-7a1/5"/5W,#%W/5"/5W,&%,m6,a1/5"/5W,#%W/5"/5W,&%,
face-5 _m0"8A8YPD=5Y;5a%%F ;5*35%%Fw3w9q/3*39+9y5*05:1*06/4c0 /8/2%%%s%|2%iS6/8XOXa%%F*34:3YYP";6(?6A%%FYOa%%F :u8l+9|5q:4/2+1/3a%%F %il*02*09q%8|"/1*3a%%F*19<9c0 /8/2%%%s%|2%ia%%F*3w6XXP"=, %%F*3+6c0 /8/2%%%s%|2%ia%%F*19*38q=2:"/1<l*02B8c0 /8/2%%%q/7*01+1|3l+9/5A%%F"6Oa%%F %il*03*13a8YP";6"?6%%F*83<7c0 /8/2%%%s%|2%ia^F*07|3q/7<6+9?5a%%Fw2+8%%F ;5<5q=4"+6=5@:5c0D+1E%9Y-8YmG/5-7a1/5"/5W,#%W/5"/5W,&%,m3?5-7%a%%WW, %%W,(,m2,a%%WW, %%W,(,mG,a%%WW, %%W,(,m7"a%%WW, %%W,(,m-8,a%%WW, %%W,(,m&,a%%WW, %%W,(,m4,a%%WW, %%W,(,m2,a%%WW, %%W,(,m2,a%%WW, %%W,(,mE"a%%WW, %%W,(,m2,a%%WW, %%W,(,m2,a%%WW, %%W,(,mj,a%%WW, %%W,(,m&,a%%WW, %%W,(,m^a%%WW, %%W,(,m&,a%%WW, %%W,(,m4,a%%WW, %%W,(,m2,a%%WW, %%W,(,m2,a%%WW, %%W,(,m2,a%%WW, %%W,(,R3?5"3a1/5"/5W,#%W/5"/5W,&%,
face-6 _m0"8cG+1,-8E%9-8-8v*03c2<1|2@+3(%9D<4E+1a^P >i6h5%3c<8, ?2/1;9%5>";">9@:9D<4@+1vB3A8YPo#0mG/5-7a1/5"/5W,#%W/5"/5W,&%,m6,a1/5"/5W,#%W/5"/5W,&%,
face-retouching-natural M7?5"3a1/5"/5W,#%,a1/5"/5W, &%,M20?7Y%8luxB1cB9+6:5>3:5"+1c0D+1E%9Y-8Ys-8E%9-8-8c0*05B1*1,*14c2=u8D=9&>9K?4g%5A10}F"7%}c+5, ;9*04"<3*1l*6(<2l*88(>3l(>3*88l&?9(/7l2?9(/7l?1*32A9>b>Fo#C6+8##O+8#os4+8}}}s10G+8}(0c0r7*33&;7uG:3zR3?5"3a1/5"/5W,#%,a1/5"/5W, &%,M20=K=L19%Yl(:&+L16D%l2+(:L19%"l1:#+L23D%z
face-retouching-off M7?5"3a1/5"/5W,#%W/5"/5W,&%,m9?5Eq1:2,#:7|4a8YPw4K=4l1+9"+9A10}F#2o}}FX:1@/8l5<3K<3A10}F"7%}R;9@?2l2:9#:9A10}F#oa10}F"6B9X>2l2:9#:9"+1r1L3<1#<1J14?7"4?7A8YPo#0cG+1,-8E%9-8-8q0*08,*14a10}F@=4&<9z
facebook M22oa10}W,(2b;V15H8vENV9%c0&"=E%@%E%H16v3na^F("[h3v3hEv7c5*6bG;b(0
fact-check M20@H4U4I16d5fR0"7H5kh5J0GH5kh5J0GH5V7h5J4;OL12o/l1+r"+"+L18bl1+"+z
factory M22}{2H2V10l7E[l5&v3JG;(%L18#h3l;O%zR^8NvGnJG,NvGH7J10Gnv4Nz
family-restroom R6Dc0(:1;9&#&s2 ;9##*89#&#&*89&&m4"8vjN%l&%4-7=3AxF"8B6Xh*12)(>"<7l*86#%8A3%@%P"7"4v8J-7%(0%a1%"%W,,E"%"%F,@M5%Oc1:1,#*89#&s*89&&&& ;9&# ;9###m2"6v-7H9V9fH4)&#v6Z%v7J6%,vGZvGc0*82*68(%(%(%nc*82,(%=8(%"%v4Zv4z
fast-forward m4"8l8%jL4OJ9(2{2l8%jz
fast-rewind R^8V6l-8%OJ%jl8%OV6z
fastfood R8#3Z?q1+*^=(%L23K:hgV1nv4hgl+#+q2?;D/#/a7XP#%K<zR#2v(Z5{q0 >("H2a^P((m15-7c0-8(5-8(5,zR"7Z5[H1z
favorite Rx1+}=#0C5+"5+#o<#Y%#K%D+@X%@A6OPoKa6OPD%&c3,K%#+K%K%,@;E+O>-8%"1%z
favorite-border,favorite-outline R6%@A6OFoKa6OFG%&C4%@#K+#Y%c0@;@+O>Y="1%l1+"+"%rc5:G=Y%-7?Y%(1%,E&+g%g%g%mG+"5=zh*1C7:"4/D"1+DY%DO%K%KX%Kc1%,@"@=#+Z;Q14K"6%Kc2,@%"%@%@%,#>E:K?-7>}
fax R9bh(V4H8{6Z4v-8a3@FEEm-9Eh6v3hjJ4"1hGvgh4J2,ci5,]m0Eci5,]m3@ci5,]m0Eci5,]M4%YA2%#%F#}%v8a2%#%FK,v-8A2%#%FD%Y
featured-play-list M21@H3U4I18d5fm-9YH3V9h9J0GH3V5h9z
featured-video M21@H3U4I18d5fm-9bH3V5h9z
feed R6@H5U4I14d8zM7Xh5[H7J10}H7kZ0J0GH7kZ0J&GV5l4Dz
feedback,sms-failed M20#H4U8l4GZ4d4fm-7onkNJ0GnV6Nz
female R7%b%a5%K%W,j%K+V17H9[N[NkNknk:a5%K%FD%g+m-9,a3%@%W"X,@%@%P-7,
fence M2^2knV7lEE&#&&&#&&E@v3H3[N[H3[Nv4Z4vGNknkJgg/""V10nV7;l+wJG, ==++V10nV7;l+wzR^4kN[Jx[nkzM7X;l1( ==++V10H7zM7oN[H7J0DN[H7J10#nkNJ0GnkNz
festival R3K?V4h3l((%L16"hgv4?L2o{0h7vgl3&@#v5h7V12z
fiber-dvr R7%}%N{nJ(3,Nv3nzM21@H3U4)##Z8d5fM8"3%q0"+(%"%H3V9h3%q1+:"%"%J4="%h(%L9+bZ%l1@+"E+Z%J8+E%q0"u"+L2^5h(%l*8&h(/[H16V9h3%q1+:"%"%z
fiber-manual-record M4oa8YWW6,YYW,(6,
fiber-new M20DH4c(:1,(>9;9(>9#L2"8)##Z6d6fM8%"5H7<l&%5E%V15H3%V9Z/5l2%@%V9H8%J5G?4H11{:2N%{/6H11{:1N%V15hGV9h4J7@?4a^P("hGa^P((V9Z/5v4%1Z:3V9>9Z/5v3%1Z:2V9Z/5z
fiber-pin M5%}%N{nzM20DH4U2I16d6fM9"1%q0"+(%"%n[H4V9h3%q1+:"%"%J3%@%H11V9Z%J7%,h(/l&%E%V15H15V9Z<l2+@%V9H20z
fiber-smart-record Roa8YWW6,YYW,(6,m16-7?4[B9a5>9K>9PW1<[B9a8YF,(5+8
file-copy R6"H4U4NV3Z2J(DOO{0axP&#H8axP&&V7q/(;#&J(Xh5%L14O%z
file-download,get-app R9bhGV3H9v6H5l7XzM5"8[Z4kz
file-download-done M5"8Z4[H5J4=&?L5}?l2(>l2=#=L17Dlxz
file-download-off M9O/V3h6v6h4lE=@=J12/"5L2;#;"+D/O/bH5l7X =*6#=#=H5[Z2/l2=#=z
file-open R4#H6U6I9v-8h5V8J(XV3%L18%bJ4o?V16h5?[n<l3@r"+EE[<z
file-present R5#H6U6pZ2d7zM6#0V4h8v4h4{2J10(0v5a4DW"-8,V8%a2%#%P#?6&+9c1<:3#/4"<x/4#=3V15nV8%c0|8|2iiisi/2i%V15ps2u#&vgz
file-upload M9"6h6vjh4l-7-7-7Xh4JG#Z4[H5z
file-upload-off m19?8#2%9"+1rL2;1#;1lr"+1D=8D=9(B7"B7N:5L9"1;1v4:7h4:7L15:9"8H5B2[B2Z2:4zR5o:9V9>8h3>8L12@Y>1OB9z
filter m15>6}/9&?5@%4(>6&<6L8%"5Z1zM3KH1{6pZ6kH3J18GH7U4pZ4d3fm0"6H7V3Z4z
filter-1 M3KH1{6I16kH3J1^0NV5hG[NJ7(4H7U4I14d3fm0"6H7V3Z4z
filter-2 M3KH1{6I16kH3J18GH7U4I14d3fm0"6H7V3Z4JGGhGkNd7fhG[h4[n)&#v4h6z
filter-3 M2^H7U4I14d3fm0"6H7V3Z4zM3KH1{6I16kH3J14Yv(%q*1r(%(%"+*^%(%V7fhG[h4[n[N[hG[h4)#&
filter-4 M3KH1{6I16kH3J12}NV5nv4nV5nv6h4J6(4H7U4I14d3fm0"6H7V3Z4z
filter-5 M2^H7U4I14d3fm0"6H7V3Z4zM3KH1{6I16kH3J14YkfnV7h4V5hjv6h4[hG[h4)#&
filter-6 M3KH1{6I16kH3J18GH7U4I14d3fm0"6H7V3Z4J-8&N)#&kfnV7h4V5hG)&#v6)##m0GN[nz
filter-7 M3KH1{6I16kH3J18GH7U4I14d3fm0"6H7V3Z4J-8&D-8V5hj[h4lGYz
filter-8 M3KH1{6I16kH3J18GH7U4I14d3fm0"6H7V3Z4J-8&N)#&v(%q*1r(%(%"+*^%(%V7fnU%q:"+"%"%r:(%"%V13)##m0-8N[nJ0DN[nz
filter-9 M3KH1{6I16kH3J18GH7U4I14d3fm0"6H7V3Z4zR5Kn)&#[)##N[hG[h4d7fm0DnV7Nz
filter-9-plus M3KH1{6I16kH3J11XV8fh(U)##Z{H9[h3)#&mEEV8Z{J10-8H7U4I14d3fm0YnV7n[n[N[NkNv6H7V3Z4z
filter-alt M4<K=}"3v6q:"""Nq1W(vjl5?-7+A^F"9DH5a^F*8"=
filter-alt-off R9;K=A^F"9DH6;l8YJ(7&;L1+D/}"3v6q:"""Nq1W(k/l5;K;"+rz
filter-b-and-w ~m0"6-7-8v8H5l7-8V5h7z
filter-center-focus M5"5H3v4I4kH5zM5Kh4V3H5)&#v4NJ14&hG[h4v4NV5fm0"6hG[h4)#&vGnzR2ba3@W!6@@F,j
filter-drama R9<5}B4A7+9X+9FoDa7+8X+8Fj=4DB4A5>96K>96FW4c0@<1#=9OOOZ3c2?6,K&/4Kgc0&=4&B5G?8G=5G>6R9"8H6c&/1,G(?9GGs1?9GDGs4"?9DDNc0&?6(;6gB8G+g?8C8=1O;8}/OoOc3B3,K%#+7K%K%v%H19c1=5,@"<5@@s(<5@E@
filter-frames M20DhGlGGGDH4U4I16d6fm0"6H4V6h4%L1x%"5%OH20zR8YH6{0Z2
filter-hdr,landscape,terrain m14OE?K#;@;(="/L7}ljYN2z
filter-list R0"8h4khGzM3O[Z8V6J3XZ2kH6z
filter-list-alt M4<K?Q4K<DKq0w<yT5DZ4q+, ?<t<?l|=L14"3v6q0 +*3?ty<nqw,y*3T10"9vjz
filter-list-off R0;YH21V6H8;J5KH18khG/zR4"6;V18hGkh3/lEEH6kN/lEEH3V6h/L1+D/l1+r"8+"8+r"+z
filter-none M3KH1{6I16kH3J18GH7U4I14d3fm0"6H7V3Z4z
filter-tilt-shift R1DB7V2B5c&B1/E;4"g<x/1L7:K=9A8YP"1DB7m7<2:9A10}F"3#B5[B2c1+6:8#?9?6@>"=2zR9>3"1NB2c|&B1(E;4&/1g<2L18<1X:a8YP"=2@>M5=9X:D/6K=8A10}F#B5"1NB2a8YP"=2E>M4B7"3H2B5c/#B^@;4#/1K<2l1+3r3A8YPDB7"3R5oa3@W,j,@@FO,m3<1D>"+3"+3a10}F#/1g<2nB2a8YP(=2@;9R3"9>3[B2c2B1|@;4(K<2&/1lr3r3A8YP"3"9>3m-7<2*19A10}F"1#1>5kB2a8YPE>(=2z
filter-vintage R8?o+a6OF*86wq+4*16;6wa6OF@g:9OOFj,qw2/5y8%4A6OFo ;1a6OF&>2O:4q*36*3y8i5a6OFj,OOF@K:9q+2/4;6+w4:6*86+a6OFEK:9OOFO,q+2|5?8i4Q9"7%2b"8a6OF@K:9OOF#>2j:4q<6<?8%4a6OFO,OOFEg:9R2"6a4DW",-8DDP,Y
find-in-page M20"9%9V8ljjH6)(>9#L4#0)">9#H18q=8*0^:9wlG+3G+3a5KW""+1r2zM9"3a3@W,O,@@Fj,
find-replace R1Oc1<8,#=3%6@%4"+6L12}h6V4l&B5#B5A7XF"1Da7XFj>2OH6:A5KP"1Om5=4b:4A7XF"7>2oH15>a5KPG>DKKPE%4r6L10oH4v6l2B5&B5A7XF"^8c1%5,#>8i1D:4(<6L20#1+9#1+9#0z
fingerprint R7;1D+7a^P|3*06A11+"1+FoB1@Q9B2@O+4D+1a%%P*68|%%P /*68A12=o=PoB1#c2:3,@>9+7OB3"%2/5:3<4+3/1=7a%%Pw4/8M3%b?2a%%Pw1y9q1%&:@?5E/7a11%"1%P}<1*01q2/6":6@?5@/5a%%P*12?%%Py*12b+b+FE<9&>4}%}%F-9+B1q&B4"B6E+#>6a++P*39/1m6/5oB7a%%P*35*15A10}PX<9"9a9bP(B5G<4c0&>7#%4g<9K=6g<9s5=6#+2K=6K<9c0 /8|2%i%si|2iic0&+2&B9G<9G=6G<9sG=6">7G=6D<9c0"+4<x?7>3@;5a10}F";5#+2c:9/:9%1, ?1a==P*37:5m7:7(;5q(;,E:*89a5<K<P&<8G<9c0|8/2i%is%/2%%a4<D<FD+8D/7c/4, =4*03"B4*1a%%P %8+1%%Pw1%8ci7:1(B7:2(/1:2R4>1#2l*13*02a8YPE?2&:X<X<P&:7g/2c0(=2"<8&>4@B8&>4s3B8"<2@B8#>4c0"B7>3">4#B8">4s2B8*87#B8(>4c0E?7E/5j;3-7/5j;3a7<X<Fj=1DB3O+O+Fi9#;c0 ?8B7#B1=7@=1:/6*03%5|9=4a%%P*64|9"^1Py3E>6q0(;=8E/4a8<Y<PX%1G=c4%5,Y/5@%1Y/5X;3W=2(<8#>4EB8#>4sEB8(<2EB8&>4c0(B7u3(>4&B8(>4s&B8;7&B8">4a6<O<F";7D%1XXF@/7";5%%P <5=1%%Pw7<8
fire-extinguisher M7"9Z0{axP&#H9axP&&J0(Z0vgH7zR7@v6lE:5*66*02B2A5KP"6>oH7:a5KP@B7E=4qiw*8u5L5O%v(l4<7u1a2>4#>4PD+8u3JG@c*03i9w5(((s( +5(" +5""""w5"(
fire-hydrant M7#0v(Z0{q0 ;*6"+T15#2H9q*8,r*6T7#0m0-7v5Z0vgJ6;-9<L17@v6lE/yq1/%#"%T17oH7:q<(<"&/>(#(%w*3yuL5O%v(l4+(q<*6"(Q11<@o@l1 /zR3Oq0w*3yT12Kty<*3?<??<?*3<y
fire-hydrant-alt R9"1h(V8NV6n<5a5>9K>9F(1<,H4[Nv3H5)&#[pZv3H4[Z6knvEZ)#&kfm-7O%a3%@%W",-7@%@%P,XR0%"4a1%"%W,@W%"%W,E,
fire-truck m22>}=9r4G<2AxF"9%6KH19V4a^F((h(a^F("{n)&#v4H1v5pZa3@W,O,h4a3@W,O,h3vj=8q0*31*1*63M7"9ci5,]m10,ci5,]mE-8V7h5%6l1<3DJE&%h(kZV5H1{%Z[H1V10Z0Jg?5,H3%kZ?5J3/5,H6?5kH8%z
fireplace Mx[0N0V2J9;6"4>6a2%#%F"%3(=3c:3i6*1(B5|(=*08w6*07*85B8(/8%4"/1#:5"=4">8@:8*19"?&:1#<8E<9"<3M20#0nknB2A5KF"7"5a3>@>F(;5E<7C12/b=^3X"3Xcj?3@%7jB2X+7jY B3>6+9#B7"/3@H6[H4V4Z6z
first-page R8+"6="3;ol4=G=L17OljOOOzM6ON{2H6z
fit-screen R7Dh3axP##[nV6hEzM4YV6h3V4H4)&#[J16Y[hE[h3)#&kzM7"8H4kH2[I3zR8YH6v8Z2z
fitbit R9;9"3;9c1B4W;9*85";9(;9s*85(;9(;9(;9S18}>6"8os;5";9";9";9mG/4|1c>3W=8y5"=8(=8sy5(=8(=8(=8s(=8?5(=8"=8s?5"=8"=8"=8m0G/6c>3W=8y5"=8(=8sy5(=8(=8(=8s(=8?5(=8"=8s?5"=8"=8"=8m0Y%1c>3W=8y5"=8(=8sy5(=8(=8(=8s(=8?5(=8"=8c0 >2?5"=8"=8"=8mG/4G+6c;1W+7*66"+7r7s*66r7r7r7sr7=6r7"+7s=5"+7"+7"+7m0G/6c;1W+7*66"+7r7s*66r7r7r7sr7=6r7"+7s=5"+7"+7"+7m0Y%2c;1W+7*66"+7r7s*66r7r7r7sr7=6r7"+7c*01;1=5"+7"+7"+7m0D/7c;1W+7*66"+7r7s*66r7r7r7sr7=6r7"+7c*01;1=5"+7"+7"+7m0(7B6c;1W+7*66"+7r7S12/x"1+1#sr7=6r7"+7s=5"+7"+7"+7mG/5Y<2c?W/6i7"/6(/6si7(/6(/6(/6a1/6^/61F,#%2m0D/5a1/6^/61F,&%2a1/6^/61F,#%2m0-8+9a1/6^/61F,&%2a1/6^/61F,#%2mE;7DB3a1B5"B5W,,&:a1B5"B5F,#:
fitness-center M20%7"4;6#2"3+3#0%7o"7"5%7Y+3Xo@+3}%7#b:4@+3X?1#K%7D:4D:4#?1#?1D:4l1+3"+3L2X?1l1+3"+3L2}%7@+3oXY+3"5%7"7o#0%7"3+3#2l1+3r3L16/9#2l2:4&:4"+3"+3"+3r3r3r3L22"6/9z
flag-circle _m6"3hgl(&H9%v5H8V7h6l1#h3z
flaky m14B5"7%8*01B1&+&+"B6(B6"<5"<5L16%4"3l1B6"B6E%4@%4zRxC6%##O%#os4%}}}}G%}(0S17%#o#M7<4O/8l1+^+^+1r^B6"B6r^+^+^+1(B6"B6r1r1r^+1(B6(B6"+1r1r1r1zRx0c&/,G/ug?&<L17?O<C19:X;#0b;#0oc0D+E=Y-8Y
flare M7"1H1[h6J2:7E/4L7B5K=4K=4XB5l2:x:2zR3"nv6NJ5<6OB5r1r1&:x:2"+^+1zR7"1[h6kJg&a3@W!6@@F,jm2;3X/4#:x:2"+1r1&:2&:2J-9:9?^+^+1#:2&:2r1r1zR1#3Nvjnz
flash-auto M3#{2h3v9l7(2H9l4-9J16,nlE/bZ>l?&h3/l?#Z>J&:K?L18Dl1/@?z
flash-off M3<@#D<l5KV13h3v9l3=j:D:D:"<(<zR7}hGl4-8H7[/l8%Y+z
flash-on M7#{1h3v9l7(2hGl4-8z
flashlight-off R8KV2H6{/L7;KJ&O#EV7H9;l6/O/zM2;#;"+D/Y};V22h8vE/l3;@;"+rz
flashlight-on M6#Z2v3H6J0K{l2@{1h8V11l2EV7J6Y%e
flatware R6XB8c0"?7*84@/5&@;2V21nV10>c(:6i7&&B5&E;2C10B1D;3"1<5@"3@c1=6,@";3@DB8R7@{8Nv-8NV7c0(?6(/4GGGM8/8@cw,y2<2y2?2V7h*84V3?2C6?2@<2O+@O@sy2<2y2?2V7h*84V3?2c0w*32y2y2y2S3@<2@@?2V9p{0NV11d3?2c0w*32y2y2y2
flight M2^6kl-8gV3%a1%"%W,E,V9l-8K[l8&%V19l&"%V22l3%(@%"v(%L13"9vg%z
flight-class R6Dn)&#v5I2d6fM9%"6H18[H9%axP&rL5YV4Nv4zM8"9Z0[H8z
flight-land M2%"9Z9[h(9J16;E:q1+/">(:/(<((>lg+r&?-9&iv8<lgru&<rwv5/z
flight-takeoff M2%"9Z9[h(9J19%7-9<6a1%"%F(;4(B6L14>2}lj>j+3(>3%1D:4X:7G>7"<3(>7(%4r5<9#%9D+9L2^1+9a1%"%F"B7(;5
flip R5#1NknJ4(2NV7nzM3K{4I4kH5V5h4V3H5)&#m16&[Nfm-8#0NV1nJ8jNknzR5KNV3nJ4YNknJ0Y)#&nz
flip-camera-android M9oa3@W,O,@@Fj,m(&V8H5B9a7>8X>8P"4=5#NB6A10}FDOB1V4H2v6J8D[N>1a7>8X>8P(4=5&H2/A10}F#0"7>9V20Nvjz
flip-camera-ios M20KhE:7L15@H9L7:7KH4U2pZ6d7fm-8"3a5KPggH5l2%&%L10"3H8a4DFK=2@=5l?4?4cy1<7(%=1&<6=1m4%&%L14"3Na4DFg=2E=5ly4y3A4>7D>7P"7"3Nz
flip-to-back M9XH7[NJ0DH7[NJ0-8)&#NJ4on[NJ6(2[Nfmj,n[NzM9"7kH7)##m10GNknJ0GNV7nJ0Y)#&nzM5XH3{2)##Z2kH5J10&NV3nJ0oNknz
flip-to-front M3"3NkH3J0DNkH3J2DkH3)##M3bNV7H3J12oNknJ4(8H9U0)##Z0d5fm0oH9V5Z0J-8ONknJG,NkH7z
flood R8?"9c&,&:"E+"(:,r(E<(&,&"E<"sr(E+(&"E<"[c2,#:(@<("<W+"@+"s2(@<("+"@<"#:(@+("+"@<"kc(/,r(E<(m(0(%c2,#(@<(s1+"@<"c2,#:(@+(s1+"@<"kq*8*1(%il&-7=# >;(>L9;##"1=l1="/L5"1:l>@+h*6c&,&"E<"[c1>,#/(@+(s1+"@<"m5<-7<"%K<cr,(%(E%(l( :*8E+z
flourescent,fluorescent M5bZ4v6H5J6-7Nv3nJ6<D+L19D=#0%Ol(;";zR^9Nv3nJ6<(<";";"+r(;(;zM3%Ol1+r";";r"+J0o";(?"+"+(;";z
flutter-dash R1B7"1?c/9*39;1i6"/7*37a^P +3<3c/2/8/5%9/2;5a1:":Pi4?9sG;7#>5gB7#=9@=9G/9@=9G/9M22}c0#%(@(%@a^P*62|6cw8@<2&<6K<1g<3K>9:1+4+8?7>5?7h%8c/2, +1:5+8<6a3<@<F"B2"<2c/5/1/4%9*03?8*34/4u+9(?9%3a%%Pw5|2c*13|*31i6*31(B1q0w5B9*8axP(%5(%6"3"3PE>9*15q*04:2*05/5a^F""h%8c/2, +1:5+8<6a3<@<F"B2"<2c/5/1/4%9*03?8*34/4u+9(?9%3a%%Pw5|2c*13|*31i6*31(B1q0w5B9*8cu*19(%9((%9(>6q0|7B8i3c&+6*86GB3&?8G+6g?4a^P*62/7C3"3#o%#}c0&/7"?G%@G%+3, +9+9%;5a8YPK%5E/9AxP"3"%{s<3i"i" %" %a^Fu6?7YYPD+6@B8cB1*36B7*85%*85"<,@#/3@D%M5"1qB^//5#/1/7(B4;3(>2a4DP*34(%4A3?7@?7Pb%Oc>6W;4<7#%>7a3?5@?5PK>1D<2q%6;9;4">4/4(B1/5&/3a7XF(4,m12>8D/9L18"5a6OFy&?8@?@?PE%9":9q/1*35/7y7lB2*19q/5B5%B5a2?5#?5W,(;3G?8l*67=*67*6A2?#?Fb%Xa2?5#?5Fi2K+5ly6;3a4DP(%3(B5A6OFO"5lB1/4Q7?"7>8o"8q4<2,K>8&?1R6b?5c0 >7*67"?5(%"?5S13}?2"3b?5"3=7Y"4%Ys1%?8"%"?5my5*87c0|1*17*38*38*38s*37:7*37<8:7<8<8<8<7*18<7*38R1b?5c0 >7*67"?5(%"?5S8}?2Yb?5Y=7Yb%Ys1%?8"%"?5my5*87c0|1*17*38*38*38s*37:7*37<8:7<8<8<8<7*18<7*38
fmd-bad Rxa8YF-8Y/q0KY"1;Yj;Y(1;A8YFo#m^3nkNJ0GnV6Nz
fmd-good RxcG/,-8@/2-8Y/q0D>8Y"1;Yj;2Y(1;C20K/2"6/#o#m0}c(:,&u&&s>&#&# >##u#&#
foggy R7>1XB3q|4r5(B8&%8*85(:2&B9(?8T1xB2q(=4,EB5;2r;2&:5#/2(<6:9&+4>6(B8?8(?^>5t*63#%3q0"%?x?7?3"/6">9">9"/7?x?7?2h9>8q1/7,#/8*6"B1*6^=2(=2=(B1=&/8,(:7i3&:3i4u6r6(%9t&B8y3mB9b>9q+2, ?/8t/8?|8?3q|8<y<ty*3|8y3/8yq/8|8?|8m(1B2@q+3, ?3/8<1/8<1?t*31?3q*3<y3<*37,*68*3Q6#1+2O#1t<y=8|8mu8Eh9q+2, ?/8t/8?|8?3q|8<y<H6qw2,y*3|8*31|8y3t/8y?|8m3>8@h7B4q<7, =8/8</8<?t*3?3q*31<*68<H9>8q*37,*68*3Q9#1+2b#1t<y=8|8
folder R0DH4U2I16d8fh-8z
folder-copy M3OH1{3I17kH3J18&h-7l&&H7U1I14d6f
folder-delete M22Y{0axP&#H4axP&&V6q/(;#&h6lxh8axP##mg%#V9n{H12{%Zv4q:"+"%"%Nq1+*^%(%vGZV10J0K%nvGNz
folder-off M20Oh-8l&&H6;3l14>3"4>3q/3w2/4u3V8fM2:#:=9@%1l1%6"%6q|3+2|4>3L2"8pZ3:7l3<1@<^+1r1z
folder-open M20Oh-8l&&H4U2I16d8fm0oH4V8Z6z
folder-shared M20Oh-8l&&H4)(>9#L2"8pZ6d8fmg@c1:,# >##su#&#&u&& >&#&m4Yh-8v(c0(<3#=7&D&s4 =7D#z
folder-special M20Oh-8l&&H4U2I16d8fm&"1E(?E"?;E<&=&<@%*3L15Yl1<@:@+<&%#<z
folder-zip M20Oh-8l&&H4U2I16d8fm&On[N[n[nkNknkNknV8N[Nz
follow-the-signs M9%K%c1:,#u#&su&&&& >&# >###M5?5Y>@#3N:l1?5-8L9"7v6Nv-7%5L8>5"3+l=EA7XF"5"3kc(;5,E+5(G<5&+5lu5(=C9<5O<5Y?OYOq*37,y5:5L2Y<V13NV9=5zR3#v7h3?5{4Z%V9H22V2J5B1OV6/5H14%v(%h3%1V3l2+9#%z
font-download R0"3%h4L12YzM20#H4U6I16d4fmG"6%(/EH9/l(:@H6l5(3Nl5"3z
font-download-off m12%8b?5*87*87/3*66h:J&/3&/3L10>2ON:4l2%5O?9L22"9:7V4fH4;3J10:4"5?9L19:7#2H4axP&&V4;3L=9@%1#:#:l19;"9;J-8<9-8<8E<E<L6+^8NB8l1B9EB7z
food-bank R2@Db{2Z6V9J%b%q*^+(%"%v4h(vGqr*1(%(%vEZv3h%vEZv3h%vEZzR5"8h(vE%h(vEq/(;#&z
forest R6ob##oZ;6L0"8h7v4h4vGh7lE;6jJ4:4,H22L15#l&<9@+1L17>2"3h(>5l3/2KH24zR3"9h4v3hGz
fork-left M9+^5%9Y"7lGGDG"+^+1L7;3oA6<O<P"3"3<6V6;3l(%9"%9L10Xl4GDDr^+1L15O;3V21nvGcy3&%8EB7E+7g:7Ez
fork-right R4%9"5%9"6"7l4GGGr^+1L16:7oA6<O<F"^3<6V6;3l1%9"%9L14XlGGGD"+^+1L9O;3V21NvGc?3&%8@B7E+7K:7Ez
forklift M20B2"7B2h3{>6H18V3NB2zR2@>8l4?3"1:6q/9=6/9"<6, >8i"?6w9?7(/6"/6y8%(?6%(B3,(;7i7T10<6"8H6;4q*32;9(:"+5y7%7(?6%7y9,r7w3*68w2(:(:tw3r7q0y1/9(/7t?5u8V9>8Z>6vjzM5B2"7B2q0w3*31y3*3*31y3*31*37,*68<1*3<*3?3, <7<=8<1<=8<+3, ?3*3<1*31<1*68m3;9GB4h4?3L10=9OH6v3>8zR5"6%q0*61w5(B5w4w5(B5w5t(B5+5T12"6%t+5"B5q+4+5"B5+5t1B5w5+5(B5
format-align-center M7"5[Z0kJGOZ8kH3J0-8Z8kH3J4j[Z0V7zM3@[Z8V3z
format-align-justify M3#1Z8kH3J0GZ8kH3J0GZ8kH3J0GZ8V7H3J0j[Z8V3z
format-align-left R5"5H3[Z2J0-8H3[Z2zM3"3Z8kH3J0YZ8kH3zM3@[Z8V3z
format-align-right M3#1Z8kH3J6GZ2kH9JjGZ8kH3J6GZ2V7H9zM3@[Z8V3z
format-bold R5=};q1=(/"?&;a4DFGGH7{4h7c2:,@?(?@?E;q0&+&:E+R0O%h3a1%"%W",@hEJ3%bH10vEh3%a1%"%W",@
format-clear M3<K#O<l7XL6%"9h3l1=E?K=K?"<(<L3=K<zM6Kv/L8;YN+ly"?#:#L14/YH20V5z
format-color-fill R6%6Y>4X=2,O/^+1l2<8#<8g:5K:5a1%"%F,#:2l5%K%a1%"%F#:2,l5%g%a1%"%F,&:2M5/^0}K/^4?9}zR9"1%s&#:7&@%ps2u#&c0(<3&E%&E%Mx0N0v4H2z
format-color-reset R8"4c0Gj(0;j(0;s(<"%&?@%l8=Y=Ju@:G=G=-7/-7/L4O=l3<@<Q6:oO"4a6OF}D%l2=#="<(/z
format-color-text Mx0N0v4H2J3%EN+l1<E=h5=l1<@=N+L13<@n=J4+g=#g;h/l2K;z
format-indent-decrease R^7Z0kH11J-8gl4DV8J0bZ8kH3zM3@[Z8V3J8OZ0V7H11J0DZ0kH11z
format-indent-increase M3#1Z8kH3zM3Yv8l4GJ8bZ0kH11zM3@[Z8V3J8OZ0V7H11J0DZ0kH11z
format-italic R0Dv3N/lE+YH6v3h8vEn/l3+-8H18V4z
format-line-spacing M6XN%L5@%L1%XH4{0H1%L5#0%L8%"7H6J4&[Z2V5J0"4Z2kH10J0jZ2kH10z
format-list-bulleted M4}%a1%"%W!3"%"%F,Em0ja1%"%W!3"%"%F,Em0oc*83,(%=8(%"%s=8"%"%"%"%*68"%(%*67(%(%(%M7"9Z4kH7J0jZ4kH7J0-8[Z4V5z
format-list-bulleted-add R8o>8q(<6,&%1=8t(;3";3*68#%1=8#%^;3";3#%1=8#%1*68";3(;3=8&%1*68&%1(;3(;3&%1*68m3D%{B4n+8V21h(B4k+8H15v(B4N+8V15ZB4[+8zM6>8O>8V5B2Z3B4{>6zM2B2"8q0*61+2(B5t1B8w5q=1WB5+5+5+4+5"B5tw5"B5(B5+5q*66,(B8w5w2w4w2(B5R8"1B2H6>8{>6h6:5q>3u3#/r5"/6i1#=7i1mj>4OH6>8{>6h4B8q*04i1*04u8tB4u8M2B2Oq0*61+2(B5t1B8w5q=1WB5+5+5+4+5"B5tw5"B5(B5+5q*66,(B8w5w2w4w2(B5m0Oq0*61+2(B5t1B8w5q=1WB5+5+5+4+5"B5tw5"B5(B5+5q*66,(B8w5w2w4w2(B5
format-list-numbered M2"7Nv%H3{Zv%H2{h3vGH2J1-9ZV4H2{ZJ(@Z;L2"3:v>h3v(H3/L5}>V10H2J5j[Z4V5J0"4Z4kH7J0jZ4kH7z
format-list-numbered-rtl R8"7Nv%h({Zv%n{h3vGhEJ1-9ZV4n{ZJ(@Z;L18"3:v>h3v(h(;l1;&:V10hEzM2KZ4[H2J0oZ4[H2J0jZ4[H2z
format-overline R9@[H5V3J-7Da7XWP4XXF,(4m0"1%a4%D%W",-9D%D%P,b
format-paint R8DV3q0u((H5a^F("v4q:"""Z2q1W(V6Zv4H9{1q:"""Nq1W(v-9h8V4z
format-quote M6"7h3l2GV7H5v6h3J8,h3l2GV7hjv6h3z
format-shapes M23XV1hj[H7V1H1v6N{0H1v6h6kZ0[h6vjnV7zM3@N[H3J2"8H3kNJ12&H7kH5V7NV5Z0[N{0nJ4#nkNzR9KV3N[Jg/7bhE+9ly3#H7;9l3+-9Z+l3+1bh(=3JEB4(/6N=1L12Y>1z
format-size M9Dv3h5{2h3V7h5V4JjYh3v7h3v-7h3V9H3z
format-strikethrough R0"9h4vEhGzM5Dv3h5v3h4V7h5V4zM3"4Z8kH3z
format-textdirection-l-to-r M9}v5NV4N{1NV4NV2H9a4DW!8m12YGGv3H5[Z2v3z
format-textdirection-r-to-l R0}v5NV4N{1NV4NV2h-8a4DW!8m&XvElGDDDvEZ2kz
format-underline,format-underlined R2"7a6OFOjV3n%v8a3%@%P-7,V3H6v8a6OFOOm-7#[Z4kz
fort M21@[nV3n[nV3nv4lx{H9V9l2&V3H9[H7V3H5[H3V3H1v4lxv6l&#v4h9vEc0(:>&#&s2 >##v3h9vGl&&V9l2&V3z
forum,question-answer M21Onv9H6[q:"""Z1l4DV7q0u((mGOV3q0u((H3a^F("{4l4GZ0q1W(
forward R2YV4l8Y-8YvGH4V8z
forward-10 R8"3a6OW"jjv4l5gggv4a8YW,YYJ-7:@vG<h*1l(;=v?l1*3v3/J1<&=v;c0">"+";"%";s1+W+(;v*8c0(>(<(;r(;sr,r";m2,v>q0":*6"y:*6(v(q0( =(t="
forward-30 R8"3c0@<1&=9OjOsj&=9jjs2=9jOjv4l5glggv4cG+2,-8@%8-8Ys3%8YYYs8E%8Y-8zR0B6"5<8c|9,*62*17*62i4h*85c0 >7>"/3"+5"/3c;7W%1w6"%1(/5c0*66w5uy1(c:1*05=5*32=5u2c0|1*05(/2r4(/2c*62,r<5r":6h;5c0*34<1w8%7w8c%9, %8%%8%4c0 %2w1%9*63%9hw6v=6h+5c=5, ?+2?=4c0 <2|1%9*65%9m3?9E?c*14,r4*08r4";2v?4c0">"<^;2"+4";2c:4W+4B9"+4(;2vy4cB1(>1(<(;2r4(;2m=#=7c0 ?7|^B3i9"B3s*6|6*6(B3vu7c0y5/2(B1%9(B1c<8, =/6="B1z
forward-5 R8"3a6OW"jjv4l5gggv4a8YW,YYJg>7#<8cw4,i8*31*6i6h*84cB3;5?9"/5"+4"/5>3W+4*63"+4r3,(<3u7r4(<r4q*31,*64:6l:1u2Z?vy1n<9l|5#:7=7:7a??P %7|3c+, =9/3=9?5*01B5B2?9*6?9
forward-to-inbox M20DH4U2I9kH4V8l8KYgv5NV6fm-8XL4OZ6J7DDDGDvEhGkh4z
foundation R9oh3L12@#oh3v3H3[Nv3NvEh4v3NvEh4v3NvENknzM7"5vG;l4E=V15J6,V6=l4@=V15z
free-breakfast,local-cafe M20@H4{0a4DFDDh6a4DFDGvENd5fm0KnV5NzM4"9Z6[H4z
free-cancellation R1/#0H5V10Z4v4+l2&V6fh(V2n[H8V2H6[H5U4)##h8/J5<#%L13"9l1+r#:#D<G/"+"+Jj-8%"%"=r"+L9"5+X+"7O"5=X="4Oo+X+"1bo=l1=(="+"+z
front-hand R9?5Yc*69,(/5%6(/5"/5V15H18a3@FE@h(a4DP@%E>7V3/5a1/5"/5F&%,V11h(V1/5a1/5"/5F&%,V11h(V2?5a1/5"/5F&%,V12H7V5?5a1/5"/5F&%,{0a8/5Y/5WW6%,vj%C21Y%6#0+4Y"9?5Y
front-loader m24"5G%-8+8(>2";7qi6=1i6"+5{:8h(B4V6>8q0y9*39r7w*68(B8(:t(%3w3H8B2V9H3q*84,r3%9i9%8i9"+3v5;1q0 ;<8"%<7?>8":5t1+1+9q1B3B9";8w7T6;"8h4+q<3>8"/7"%7t2:1<5q;9*14"%5*82=5*68?9(%7:9*8*09(%2|8y3*85(/4v(?9h>9q0 ;5=^+3=1%9"+%9zM3>8"8q*37,*68*3*3*31*3*68,w3<y3<1*31=8*31+3, ?3<1<1<<1?3, <7*31=8*3<y3<m6j>8V6h3q+3, ?3<<1<1<1=8v4B4zR4B2"8qw3,y3*3*31*31*31*68,w3<1y3<*31?3*31<7, =8<1<<<?3, <7*3=8*31<*68<
fullscreen M7"4H5v5h5kH7J&GNV7h3V5H5J12XhE[h5vgnzR4K[h3v3NV5z
fullscreen-exit M5"6h3v3NvgH5J3-8H5[h5V5H8J6"1NvEh3khgJ2(1V5nv5h5V8z
functions R8DH6[l6%OL6"8[Z2vEh-7l5gggh7z
g-mobiledata R2"1[N[H9V9h7fH9)&#v6I5)#&vGz
g-translate M21DH11l(EH3U5ph8l1@h9d6fM7"6a5KW"@<5-8?L9B3Y%7A3@FXX?9c(?4,E:5"+4E:5@/1S5/6"4/1X"4/1c2B1,#;4r4#>2&+1H7v(?1h4=8cB7<1:2=1:2"B2C11;"3>7b;9"6X"6m6:7g+2h3?a10}P&B5@+7qw7i3*86(:J8<3b>2a^P("H14l2&%(B4E:@:@:>2u2E<E/5B2*02a1^1F#+G/2H20v(<hG%3V8h(/9{/9hr4L11+6K%h9B4a^P""z
gamepad,games R5X%V2H9v5%l3@zM7%bH2v6h5%l3EzM9"6%V22h6vg%lEEzR6%blE@l3@H22V9z
garage R4"3a^W,#W"W,&,mj,a^W,#W"W,&,m<g%*6#h8=l*6&zM20#H4U6I16d4fm("5?q0 ?*8;hwa^P*8*8v(/H7{/q0 ?*8;hwa^P*8*8vj%l1=G?:wh:c+*6"*6"*6h8%s%, >%v:l/+"=D?z
gas-meter R6Dh(V2n[nV2H9[H8a4DFGD{0a4DFDDh8a4DFDGV8a4DFGGmG"4a2%#%P&%&%c0( +r#%E;##+#%#;#%@;W+(:#%&%#%m4-8H8V8h8z
gavel m5/5YB7#;3&;3L22/^9+l&;3#;3J4/4G/4L12<"l5=6K=5&;3#;3J-8%Y+9#;4&;3K=5K=5&;x;3zR#1Z2[H1z
generating-tokens M9Da8YWP6A8YFbDm3O%nv5H8vgH6V9h6J8/5j?5L23Kl&?5"/5L19bl(/5&?5L15Kl2?5(/5L19"J0"4L23"9l&?5"/5L19#3l(/5&?5L15"9l2?5(/5L19"5z
gesture M4%9O;9c?y^+(<5"?1(/2%/WB3*3"%2|5+2&;6@;9&;6O<1W/8+8#<4"<4#>8a3@F#=4+6c1B7*3^>5r@B6&?7"/1r9#;3E+4DB8E+4"=3W=5"B^?6"?9E?8=4g<8@=7g<8K<7s1+4@B9@/1@B9c1=3,D/9(<3D=9j:H21k%n+7c*15(=5(B9G/GB3G/&/5,G:8">1G>4#;4i8?3&B6#+8&/9#?2|5<*68;4(:1;4w5,y2*83*36(>2<5(B9"+&;6";5E%2?8(:4"<(>2"<E/8C8>5@=9X<1@O+4@K:2@@>7D@?2D/5qi4%3*88>3J9/9"1=6c*31,y4|6y4y2,*6?3&/#;7&?6*3#=9r3@+8&:3@+8
gif R1%bH13v6h(%zM9bH6a^F("v4q0 >""h3q1*^(kH8%{%nvEH10V10q0u((m10"%V9hG%v6H16kNv(%nv(z
gif-box ~M9%"3v(Z{q0"("h(a^P((kq:u"(Zq1 :""n[J3"h(vGZJ4Env%H16{h(%V14h(vGh3z
girl R2X%c>7W?5y8"?5(?5S12>7DoDs(?5?8(?5"?5S11B3X%oX%m2Y%v4hGvGH8l2<8j<8a1?3"?3P@/4,L16"6z
gite R8OH9V4H7[H6lGDv9N0v-9zM4oZ0v5H4J16KhGvj/l2&##z
goat m21>4O;4#B1#/5qB5B5B5:2t*05:2l(:7"%q*09B9*19B9ly*14*33"B3q*09:9*3:9t*31*19l*65r(B8|4&/K/5?9O<8q0 :8*18:8hu4q*1,*19*14lu4E?9w7*8(:7D%9q0 :4*19:4hu8q*19,*19*18l1B8j<3H7<1l(=4@B9<8@:9qB9/3*19/3hu4q*14,*19*09l(<1G?8(%9";3/8#;1qB9/3*19/3H;9q*19,*19*09l*61&=2>9E;5V8=7Q0Y/5,X/7Z2;4q2/5B4D+6(%5*38(B3/8(=9"<1>4"=9":7<2:9%3*07/2|5:2i8w2(<2&:1(>7*04,*14*05i6*14w7*37,*14:9*14"<6:8#<2"B5T21D?3l:9:5<<7q:7:9/8%4tB7?3q0 /3:<2
golf-course R8"9%a1%"%W,@W%"%W,E,R7K>2b#{8H7v(?3c(?9<5E >9E"?3W:#=9#O#s6uO&c0u9&:6(;1g(>7V8>8z
gpp-bad RxDKv6c0K:@+b>Y"1D=(:Yg>Y(1V5J3%or"%&:&&#(%r#&:&&"+(%#:##&"%"+&#:z
gpp-good RxL4Kv6B9c0KB5@+1b?6Y}>1c4%9(:5Yg;6Y(0>1V5J(B6"3%4L7+ol1+1r1l2:x:2l4/4G/4l1+^+1z
gpp-maybe RxDKv6c0K:@+b>Y"1D=(:Yg>Y(1V5J^4nkNJ0GnV7Nz
gps-fixed,my-location R2Yc&/1,G"?9GDs1?9DDDs4(?9DGs(?9GGGm8>4@A8>94Y>94F"3@B6V1n[B6A8>94Y>94F@B6"1H1[NB6A8>94Y>94F"1#0>4V23NkB6A8>94Y>94F#0>4"3H23kzR2"9cE;7,-7E:3-7-7s3:3-7X-7s7@:3XXsE:3X-7X
gps-not-fixed,location-searching M20>4"1A8>94Y>94F"3@B6V1n[B6A8>94Y>94F@B6"1H1[NB6A8>94Y>94F"1#0>4V23NkB6A8>94Y>94F#0>4"3H23kzR2"9cE;7,-7E:3-7-7s3:3-7X-7s7@:3XXsE:3X-7X
gps-off,location-disabled M20>4"1A9bF"3@B6V1n[B6a9bFE:6>7l1%"%A7XP"9oq*0^+2ix=5l1%"%q?6r5>7E:5H23kzM3D/7l2B4#B4A9bF@B6"1H1[NB6A9bF"1#0>4V23NkB6a9bFD=9(>8L19?3#1#^9?3D/7@J13/7"3/7a7XP-9;1-9;1z
grade,star m12"7<O/@?(?-7L22b/l-7/*6L1xb/Y=#b/X%"4l(?Xz
gradient R1bN[nJ&#N[H9J4,N[nJ2&N[nzM7bN[H7J12jH5U4I14d5fM9"8H7kNJ4,nkNJ4,nkNJ2-7n[N[nkn[nkn[H9kH7[H5kNkH5V5Z4z
grading M4XZ6[H4J0OZ6kH4J0Dh7kH4J0Dh7kH4J11+&;L14"6;lr"+#;#;D=G=rrzM4@[Z6V3z
grain R0oc(:,& >&#s>####u#&u&&&M6Yc(:,& >&#s>####u#&u&&&m0Yc(:,& >&#s>####u#&u&&&m12-8c1:,#u#&su&&&& >&# >###mGYc(:,& >&#s>####u#&u&&&m4Gc(:,& >&#s>####u#&u&&&mGGc(:,& >&#s>####u#&u&&&mGGc(:,& >&#s>####u#&u&&&
graphic-eq,multitrack-audio M7"8NV6H7J4DNV2nJ-8-8NvGH3J12DNV6nJ4-8v4NvGz
grass Rx0H2kh5;A8YF#o<q1*3#*3a8YPYYm10-7?q(*3&*3a8YFj>D}}P >Dh8khg;a8YPK;g?R5="1a10}PD:gYYF-7?Y}}P@=EmG/&/A9bFO?D"^1Pb}?v=l1/;A10}P"1+b
grid-3x3,tag M20}V8hGV4nv4hGV4H8v4H4[h4v4H4[h4v4NvGh4v4NvGh4khGvGJjDhGvGh4z
grid-4x4 M22XV5hEV2nv3hGV2nv3H7V2H5v3H2[h3v4H2[h3v4H2[h3v3NvEh4v3NvEh4v3NvEh3khEvGh3khEV7zM7Xh4v4H7J0}vGh4v4J10,hGvGh4J0jhGV7h4z
grid-goldenratio M22"1V9h-7V2nv7nV2H9v7H2[h7[H2[h7v7Nv-7Nv7Nv-7h7kh-7kJ-9#nkNz
grid-off M8D{%lxV4h4v4hE+lxH14{%lxV10h4v4hE+lxH20{%lxV4fH4=lxJ8,h4v4hGzR<"<,#%lxV20I15%lx"/(<zR0o=l1+"+H10JjjL5%YH4zM8#0H4vGh4J0jH4vGh3%l%=J6OhGvGh3%l%%J2,v(%l1%"%z
grid-on M20#H4U6I16d4fM8#0H4vGh4J0jH4vGh4J0jH4V4h4J6ohGvGh4J0jhGvGh4J0jhGV4h4J6ohGvGh4J0jhGvGh4J0jhGV4h4z
grid-view M3@v8h8V3J6OH5V5h4JjDv8h8v-8J6OH5vGh4J4(6v8h8V3J6OhGV5h4JjDv8h8v-8J6OhGvGh4z
group,people R6"1c1?,@(<@Es(<EEEE"<E@"<@@@m-8,c1?,@(<@ES9?KYKKO<KYs1<@@@m0#c&<,-7"/-7@%V19Z4k%c0&<G?E%-7E%m8,h(q1>"<#@%V19h6k%c0&<G?E%-7E%
group-add M22bV7n[n[N[NkNV9zM8oa4DW,,-8DDF,Ym0"c&=7,-8"<4-8Dv3Z6vEc0&=6g<3G-8Gm4%1-8>5a6OP,X>@>9@>9F,-7>m4B2b?8A4/D/P"8"7v3NvEc0r5(%9&%1E+7E:7
group-off R5Yc0r2i&?3(<3E?6Q14<DB2"5Da4DW",Yh*18ly7y7A6OF"5Ym7;3oH23vEc0&:8E%8E+7j<4E;7a5KP#/3#>4zM7/4D+1a4DPK<5K<5zM9:7oH9a4DPGGv*17L=9@%1#:#:l19;"9;r^+1L17"9;3V20H1vEc0&=6K<3GYGq%7W/5B8z
group-remove M24b[hjV9zM8Da4DW!8DDF,-8m0bc&=7,-8"<4-8Dv3Z6vEc0&=6g<3G-8Gm4%1-8>5a6OP,X>@>9@>9F,-7>m4B2b?8A4/D/P"8"7v3NvEc0r5(%9&%1E+7E:7
group-work _M8"7%a2%#%P,g#%#%P,KM9%Ya2%#%PK,#%#%Pg,m6%b%a2%#%P,g#%#%P,K
groups R2o?5c1=3,@B7<9D/4>A3@P"8"6<8V18H6v(=1c0(:8=8&/6"?6&?3":7ix=1u1D/4u1M4"3c1:,#u#&su&&&& >&# >###m1:3":a7XFE>1+8AxFW6+3V18h4%v(=1qB2(/6=3&/9M20"3c1:,#u#&su&&&& >&# >###m4@+3c0*81w8(%3(/2(;5A7XF#0"4qi8,(:3:=^B3=3#/9V18H24zR2Oa3@W",O@@P,j
groups-2 R0/7oh3+6a1%"%F"+8(?5l*3(?9a2>5#>5Fg;2B1l*3"?9A1%"%F}/7om-8=1*89q|+*1;8c:6=9?6"B3"%3"Z>5c;3W%1i8"%1(/9q0|*07w*02*04B1*08:4|4:4i3*01w8*36*82*04*04*02*1:*31B1*65a1:":Fu9y4l*07*03A^FD<7Yqw6B1y5/6*04B4*09B2a1/4"/4F(?"B3q0 B3*03B6c|9/6w6=5w^B5qB5<4/5=B4B4B2B9m14%8#%4a10+}+F-8+8,A3@FO"6<9V18Z2v(=1c0(:8*68&/6(?6&?4m(5B2>3AxFW6+3V18h4%v(=1qB2(/6=3&/9a7XFE>1+8m21%6,A7XF#0"4qi8,(:3:=^B3=3#/9V18H24v(%7c0*81w8(%3(/2(;5M22"1vifna%%F*39;1l?=3q*3+7*3^B6ps2u#&
groups-3 R6/"3?a10}F-8+,A3@FO"6+V18Z2v(=a3@F(;&?m(5 >AxFW6+V18h4%v(=q0(/=&<a7XFE>%m21=,A7XF#0"4l(::q=" =#<V18H24v(=)(/(;R2oa3@W,,j@@F,OR%"1DY%O%"1D"3%zM20bl&%Dh5z
h-mobiledata R5"1H9V7H7{0NvGh6v4NV7nz
h-plus-mobiledata R2"1H6V7H4{0NvGh6v4NV7nJ10,nV9n[n[N[NkNz
hail R2Oc(:,&u&&s>&#&# >##u#&#m5GNv+c*1#/*8@>&<K:i+(:?(?>V22nvjnv6H9V10:qw5:5*6<cu?(<9"=r@:v%H5via6OP#:1G?9C8/1X;^0XoXs2=8w6@+8(B6Q16>9D?4"7#%zM4"6h3v6H4z
handshake R6+8}+1c*39<9(B4<9r3,lG+7G+6l-7B5XB4l*66*63a3@P,G/4l4/4G/4a3@PD/4,L16+8bc<9<9<9"B2W+1m?&:2c?8?8?8#B5,#;3c(/7"/7&=1/2&;3,lE?6E?6lg%7K%7a>96>96FW+1c<9<9"B2<9"+2,l4=2G=2l?1?1lG=2D=2a>96>96FW+1c<9<9"B2<9"+2,l4=2G=2l?1?1lG=2D=2a>96>96WW+^+1l4=2G=2l?1?1lG=2D=2a>96>96WW+^+1l8<2-8<4a3@F,G/4lG/4G/4a3@FG:8*06z
handyman m21=7"8:7g<g<hu9l&%4#%4v>9l5<K<a^F"+1,l2:2&:2a^F,r1mG<3-7>8"+1r1#:x:2a3@F,G/4lE%4E%4r^+1V1?1lyy1E%4@%4?1?1N;3lr^+^B6"B6&;9#;9G:3G:3V5B6L4;3#B4#D;7KB3X>Z+1l4:3D:3*85;5H7=lg<K<a^FW+1l2:x:2a^F"+1,l5<g<k:2l5:5g:5z
hardware m18@E@V3H9a5KFgKh5v3h6V8l3@NV3zM9"3v7q:"""h4q1W(v-7z
hd R9@H5U4)##Z4d5fm-8oH9%kn[H6V9Z%[%NV9H11J2jh4q1 :""v4q0"("hGJ1%D%NvEnz
hdr-auto R2B4YB4h*09l(=D%5h3/9z_m3/^5u8&;1H9?8l(#;1h(>l4:3(1Z>7l4:3"1z
hdr-auto-select R0"6H6%v6H10q1+*^%(%vEq*1r(%(%m0D%H8vENJ6%G%H13v6Z%kZ:l>#H18lu&:q;i>rv(q*1r(%(%m0#%nv(NJ(3inkH0v6Z%k%NV22H5vjH3%J18%%kh(%[nV20N[H22kNv(%zR2K<l(#>NzRxa6OWP2OOF,(2m2b*6(;n;L10"1H8?l2?-7Z/l2?Xz
hdr-enhanced-select Rxa6OW"W2OOP,(2m0#a4DW!8DDF,-8m1XnV9H9V7NV5N[N[nJ11bn[h(%knv(%NkH22[NJj(%q0"u"+L18#2h(%lu&h(:[H13vjh3%q1+:"%"%J(%,v(n{J(3ikH5v6H3%k%nV22H0vjZ%[J6%&q1+:"%"%v3q*^+(%"%H6%vjJ0D%vEH8v3z
hdr-off R7%"5kZ:l>#H21lu&:q;w>rv(q*1r(%(%H16v4>l1:":J0G%N{nJG%,v+l1%"%v(>Q14+b:"3bh(>l1%"%JE%(-7-7(:"L6>bhw[nV9H3v6Z%k%NV15H8vG>l1%"%V15h3+l7=X=":(:z
hdr-off-select R8"8%v(c0*8y(%(%(%H13v6Z%kZ:l>#H18lu&:c%*3>*8>rm(%,nv(NJ(3inkH0v6Z%k%NV22H5vjH3%J6%&H6%v6H10c;W%y"%(%vEc0*8y(%(%(%m0D%H8vENJ14in[h(%knv(%NkH22[NzR0>8D:5b+x%9a6OPX>9X>9l(%6(%6a3>7@>7FG;7G;7M6<4#<4D>3@?6l1=6"=6a6OFX>9X>9l1=6"=6"+1r1J1;1D=4D;7D;7a3>7@>7PG;7G;7
hdr-on M2^1%v(q*1r(%(%H16v6Z%kZ:l>#H21lu&:q;i>rm(%,nv(NJ(3inV9H3v6Z%k%NV15H8V9H6%zR3bH9%v6H13q1+*^%(%vEQ14+b:"3bm0D%nvENz
hdr-on-select R8"8%v(q*1r(%(%H13v6Z%kZ:l>#H18lu&:q;i>rm(%,nv(NJ(3inkH0v6Z%k%NV22H5vjH3%J6%&H6%v6H10q1+*^%(%vEq*1r(%(%m0D%H8vENJ14in[h(%knv(%NkH22[NzR2Da4DW",YDDP,-8m0&a6OWP2OOF,(2
hdr-plus M8%"4%N{nJ6-7H16v3h(%z_m0"3%q0"u"+L12"9h(%lu&H8%[H7vjh3%q1+:"%"%J0E%h(%V9%nV12H7V6Z%[NV6H12J5%DH16{%h(%V16H13v(%Z%V13H16{%Z%J0g%q*^+(%"%hEV6h3q1+/"%"%z
hdr-strong R7Oa6OW, B^2B1A6OF"7OM5Ya4DW!8DDF,-8m0Oc(:,&u&&s>&#&# >##u#&#
hdr-weak M5Ya4DW!8DDF,-8m12&a6OWP2OOF,(2m0}a4DW",-8DDP,Y
headphones R2@a9bF-9bv7I4v-8H5v(a7XW""4,{hGv8h4)#&v-7a9bF-9-9
headphones-battery M21Xh(V6n{h(a^F("v9q:"""h4q1W(V8q0u((M8Oa6OFjOv4I2vgH3%v(a4%D%Pb,{H10v5N)#&vGa6OFjj
headset R2"a9bF-9bv7a3@F@@h3v-8H5ka7XW""4,[hGv8h3a3@F@Ev-7a9bF-9-9
headset-mic R2"a9bF-9bv7a3@F@@h3v-8H5ka7XW""4,[hGv8h4{h-7[h6a3@F@EV10a9bF-9-9
headset-off R2Da7XPXX[n>2L2^7>2V11a9bF-9-9c(>5,E?6=2g/3"=8l1+4"+4A7XPoDM2/7"?2"@l3<3@<2A9bF@"1v7a3@F@@h3v-8H5kc0(:7/9&/6?9E/2L15"7v4h3q+5*01;6*14L21#3l1/7(/7z
healing m17?3oB2@>8E>8a^F,r1lG<4G<4a^Fr1,lE>8@>8L8#/9a^Fr1,L2/5O=3a^FW+1l3>8@>8L2/5"6a^FW+1l4<4D<4a^F"+1,l3>8E>8@>8@>8q<1<?1/9c+*01%1*1?1|9l4<4G<4a^F,r1zR2bc%5W +5""sw5"("(w5(( +5("(mG?^>6L3=6X<4l3=3E=3@=2@=2zR0"3ci5,]mxci5,]m2Gc%5W +5""sw5"("(w5(( +5("(m2=6b<4E=3E=2@=3E=3@=2@=2z
health-and-safety R0%"3H8vEN%V7%h3V10H16v3n%[%hEzRxDKv6c0K:@+b>Y"1D=(:Yg>Y(1V5z
hearing R7#0axPy6*15cy1*37(/1*88(?1&<8i1(%6r7&/9&<9Ey9*61(=1(/4&<2&%3A6OPbbc0&;#/gKgs5#/KKNc0E>3EB7-7-7-7S7KB7Xbc0"/6<8#=5"B7@>a9%b%F#;5@:5c;1=2"<9"B7"?1#B5=";2"<7#;4#?3@%5A4DF#^8naxP&#M7=4#=4O/2"/2C4/3@/1@K>6@bs1/3K?9@/2X?8l1+1r1a9bP B1(2?3R1%ba2%#%FK,#%#%Fg,
hearing-disabled M6B3@/A7XP}#c3>3,X@B7XXW/6*38#=5(B7@>l*08:3r8r8c+*86=3(?5=3&%5,&;&/gggu2,(?6/6&%=7J11:8"1:8"+3"+3a1^1F*86(4%9lr2"+2A9bP"9bc0#B2*67@;8(?9K<8R0O%q*31,i9B8l3B1@B1qB8|8B8i9A2%#%F}O%m11:9"4=9L2;1#;^<9D/2l2:3#:3A7XF@bNq0i4:2(B5l6=1O=1a5?K?F&/7#>ci"%(#B1(?1#<8Q7+5#0X#0axP&&H3a4DFK=4@=5c1<6y1#:3(?3#?3E%5<2u8>r3"?1&B5lB8*06O=2O=2z
heart-broken R6%@q(%,&??L12bh3lE}"-9hEl1%g+a6OFG(=C4%@#K+#Y%c0D:D/X/}o%K%g}-8<}(2%,E&+g%g%g%
heat-pump R9@H5U4pZ4d5fmj/5DB8q1/4/#/>1l&/#/J(%,v3:1l&/&/a5KP#/u1M7>9bB5l2/#/H7B8q/(/4>1&/mu1@?h3:1l&/#/a5KPu1&/m4:7D:7a5KP&/u1l2/&/zR2"3ci5,]m?5@>2vE:1l2/#/qu6?2&/>1m3/6(>7&/&/h3:1a5KPu1#/m&/E?#/&/q?2>7>1#/z
height R3Xh3lGGGDh3{0H8l4DDGhEz
help _m^7nkNJ2B7-7?5u>2A3+@+F"3"5nvic0(:+5&:":7&;3l1/4(/6c<7*36%9*86%9r1,(:u&&&s& >&#H8a4DW"Y,c0 ;8*36"=8u3#/5
help-center R9@H5U4pZ4d5fmj>9"5cy,(/6i6(/6(/6,y1%6(/5"/6(/5?1W/5%4"/5"/5A1/5"/5PoB^8m3B1-7+cy6":1r8"+6(;7#:7*16/9|2+8|2"+1h(;2c0w9*08(/9<1(>8+9*87"+2(<9">6&:6%7*81/5&<3(<7&<3(B6,(%8;(;"+8l(=5yA3=@=P"1>9Oc1+8,#+9=7@B^%2+4?2?#B7B2@B8
help-outline R^8NknJ1(6C6+8##O+8#os4+8}}}s10G+8}(0S17%xo#m0"8cG+1,-8E%9-8-8s3%9-8Y-8s8@%9YYsE%9Y-8Ym0(4c&/1,G"?9GDNc0(:>&#&s2 >##c0#E"?5EKNc0&/5@&%@gc0&/1(?9GGG
hevc M5%"1h(V9H3v6Z%k%ZV15H7V9H5%zM2^1v(q0u((na^F("v4q:"""Nq1W(v(h(%v%h(vEZv%Jj?#%L13%bH12l1ON%l1jH15zM8bv6h3%v(%nv(NV11nviNV9z
hexagon R7/@H6;lg/bl5/bZ0+l5/-9z
hide-image M21KfH5;L2^8/zM2;#;"+D/@K;V19I13/l1="="+rzM6"7l3G#<@ ;(:##:z
hide-source M2;1#;^<9D/2l2/7#/7A10}F#oa10}F"5%1Y<4l2/7#/7"+1r1zRx0A8B1YB1PK:2X>4l10>4}>4A8YPo#0M7>4K:2O+9@=6A10}Po#a10}PY<4"5%1lr6r6A8YF#0oYB1YB1FX>4K:2
high-quality R9DH5U2)##Z4d6fm-8"1H9%kn[H6V9Z%[%NV9H11J7(q0"("hy{%h(=V15H14a^P((vGq:u"(h3q1 :""JE%iNvEnz
highlight m6"4l3@v5h6vgl3EV9H6J5(2Nv3nzM3%K;8l1+1r1l2:x:2L5=2YJ13+6?1l2:2&:2l1+^+1L18<8Yz
highlight-alt R7KnV3NJ&"6Nk=l2=#="+r&=&=H21khjJ4(2NV7nJ0DNknJ-8YNknzM7KNV3H7zM3"7NkH3J2DkH3q/";##R9@[Nfm-8#NV3nzM3bNV7H3J4oNkH7JG-8NkH3J0-8NV3)&#
highlight-off,highlight-remove R4=Yo}=b+YYb+l2=#=L8"4=b+"6l2=&=#=#="+r&=&=L16b+z_m0"8a8YW",(6YYPW6
hiking R3%K%c1:,#u#&su&&&& >&# >###m4K/8a4;D;P&;&:8l((=cw1*65(:1((;4(y8,(%9%(?8"+4L7#3N:l1;-8#:#v6Nv-7%l&:& =Ea7<X<FD#<4V23H19V9h(%zM7+3"3:3l&:2w1a^Py9(:7l?6E>3axP#<4(%8l1:6/3z
history,restore R3@a9bF-9bH1l3;9@;9B7:4L9oH6a7XW"#B6D>4lr2"+2A9bF"3#1a9bF,(8m(Kv5l4/8#%4?2(/1E%&B8V8z
history-edu M9D{<8a6>7O>7F-7%6"%5l3<3@<3Z:1{:1a4?D?F@:^<6V15H6v3pZ0a3@F@EV4J(:1O+1V8/6H5=1L4%7X/2a5KP";2*34KKP@%4"+6l1+^+1|/a2?#?P(>2;qy2,(<3*34R9"7c0 %5w5"("s(w5((khjk%9q;6*34"%6(B3l/|L15%9"4H17vr1ljg>7V6h8z
history-toggle-off m15:"9<7""?4qr5=7E:;4kB2a8YF#:i6M4B7"3H2B5q:7"=5;4@:l1?4(a8YPi6&:R5:D=3l1(?4qr5*67E:*84[B2q1:1:4#:%6R9>3"1NB2a10}F*84E:l(?4"q+2>9%6#:M8>"9<7l("?4q1+5=7@:;4kB2a8YP&:i6R1DB7V2B5q(=5:7E:;4l^?4a8YP#:i6m7<6@:"?4(B1qu5(<1&/7&/7l(B^?4q;8=7"%4"%4M4=3Y>l(?4(q*67"+5*84@:NB2q:4(:1%6&:m15<D:a8YPi6#:l1?4"q=7r5;4E:JE:K<6"B^?4q1<2u5#/7&/7l(?4(B1q*67;8(%4"%4M7:7K=4l((?5q(<2>6&/7#/8l1?4"B1a8YP"%3(%4M5=4"6;3l(?4"q>5"<x/7#/7l1B1(?4a8YP(%4(%3R3Xnv5+1l4/9D/9"+1r1E?E?z
hive m13;Y";E(;EhE=L8+Kl1;@JE="(;@";@h3=l1;E(;EJ6<#%H20l1;E(;EhE=l(?@J3%"hE=l(?@"?@H20l1;EJ(2%(";E(;EH4l(;@";@J0"H4l(;@";@h3=l1;EJ2?@%(;@";@h3=l1;E(;Ez
hls M6%bH8v6H6%k%nV15H3V9Z%[NJ10Oh3q1W(v(%q0u((H17v(Nv%Z%v(q0u((hEa^F("{%q:"""H19{nV13h(%{q:"""R4"5v(%n%V9H10v6z
hls-off R7;"5Z?q1W(v(%q0u((H17v(Nv%Z%v(q0u((hEa^F("{%q:"""H19{nV13h(/zM8};V15H6%k%nV15H3V9Z%[NV9<lg:g"+(%"8+"8+r"+-7=-7=H10k/z
holiday-village R8#0V8+L13?Dn>L16b/V20J4,V6?L19<Dn;L20X%V20zM8DljO{0h5vgNv5h5V10J1bH7kNz
home R0#0vjh4v6h5v-8h3L12@L2oh3v8z
home-filled m4bYjYO{2hgv-7H9v7H4z
home-max R9KH5a4DFGDv5a4DFDDN{Z0v(Na4DFDGV9a4DFGGm2baxP&#H5axP&&V9q/(;#&Z4axP##z
home-mini R2KC4:9K#b+8#oa7XFO>9Xh6B2C17?"9#2"6>x2oc0,,-7(0-7m0#c7=4,X>9D%1YKH4c0|B9gYgm2;6}H9:4a5/K/PG?1EZ5:5c*8"?6&=2@G?2@
home-repair-service R8"6nv(H8{H6v(H2v5N0vghGJ2-8hEV6fH9)&#[H4)&#v4h4kN[h8kN[h4vGfmg,H9V6h6z
home-work,maps-home-work R"1{0h5vjh4v6h5V11L8OJ9-8[l7K{N[n[N[nv4h6V3J9OnV7Nz
horizontal-distribute M4#2H2V2NzM2xn[0NJ-8%KhE{0h3z
horizontal-rule M4"1Z6[H4z
horizontal-split M3"9Z8vjH3J0-8Z8V9H3J0j[Z8V5z
hot-tub M5OaxW,D,##W,G,m6:5Oa5KP*82y2lr(%5)*69iAxFX/8bh*03A2/5#/5FK"1/5V12H2v8pZ6)#&v-8zM7#0H5vjNJ4,H9vjNJ4,nvjNJ4,nvjNJ*35(4:4*07*07a2%#%P*67&/L18@h(;9l*06+3a4<D<F"<@?2lB7B6c%7=2;2"+1=7#/l*11%9Z>1lB6w3a4/D/F(<E?1mG,*07*07a2%#%P*67&/L14@h(;9l*06+3a4<D<F"<@?2lB7B6c%7=2;2"+1=7#/l*11%9Z>1lB6w3a4/D/F(<E?1
hotel,local-hotel M7"3a3@W,,j@@F,Om12jh-8v7H3V5H1{5NvEZ8v3Nv-9a4DFGG
hotel-class M8=}H1l6/D+L4;#2l6/G?O/D?&+-7=L2^0h-7=L11#J12;o(>jD/EhE%lE#/"+D?zR7Yl(;j(@%?#%z
hourglass-bottom R8#2vjlGGDGV2H6v6l4DGDv6zM8X%V4h8v3%lGDz
hourglass-disabled M8Dh8v3%l&;#;"/"<L18YV2H6{/lxzM2:#:?@%l8>bL6"6v6Z2v(/l2%#%"+rzR6#0H8vE%l2;&;K/K:z
hourglass-empty M6#v6l4DGDv6Z2vjlGGDGV2J10"4%V20H8vE%l4GJGgGGV4h8v3%z
hourglass-full M6#v6l4DGDv6Z2vjlGGDGV2z
hourglass-top M6#v6l4DGDv6Z2vjlGGDGV2J10"4%V20H8vE%l4Gz
house R9b<V4hE[=L12@L2oh3v8h5vjh4v6h5v-8h3J-9 ?c0(:>&#&s2 >##z
house-siding R9oh3L12@#oh3v8NkZ0[NzM7/}h9=l//V12H7v(;J7+&H9+L12K?zM7"6kZ0[z
houseboat R2"6c(>5,&:"E<4"(:9,r2(E<3((>5,&B9"E<3"[c1>,#:7(@<5(s1+2"@<3"c1>5,#B8(@<2(s1<7"@<2"c1>1,#:4(@<3(":8W+5"@<5"kc(/4,(<8(E<3((>1,&:4"E<3"(/4,(<9(E<4(m8<4G=6(<7"<7q*3/8y1/9H17V9=5l1<2>7L19%bo@%D%bl1:8"=1L7b=5V13H5?4qw1*01y1|9l(<7(<7r^+^<7"<7c%6%6"<3;8#:2;8Z2%1a3@F#:2*88l1<7(<7zR3"3nkNz
how-to-reg m9"7@Eh(c&?,-8"<-8D[h9J2ga4DW,,-8DDF,Ym4%Y%L12"7l1+r##K/g:"+"+z
how-to-vote R8"3hyl&#Nl1?#H5l1;&Nl&&H6lE@v4I14)#&vGJ(ggD>E%E%KgJG/g?L6+Y?a^FW+l5Kq=%"<,l6+j+a^F,rlgga^F(<,
html M3%bH5v6H3%k%nV15H0V9Z%[NJ14,H13a^F("v5Z%vG%ZV14H16vE%ZV15Z%vgq0u((R1bH6{%Z;V15Z%vG%H11J13Ov(%n%V9H20v6z
http M4%"1nV9H1v6Z%k%NV15H6V9H4%J2%iZ%V15H10vG%Z%V9H7J5%,H14V15Z%vG%H17V9hG%J9(%H18v6Z%kNq1+*^%(%v(q*1r(%(%m0#%nv(Nz
https,lock R8Yh(V6A5KFXO[H6U0pZ2d10fmjbc(:,&u&&s>&#&# >##u#&#m3:-9H8>V6a3:@:PO/,z
hub M8+"8/q%9?6=";a3@W"(?7&?4l1+1(?7a4%D%P(B9E=9l&B3*68A3@P,b%a3@W"O,l*01/1#B3=8a4%D%P@/2&<2V5>1A3@Pb@a3@W"@?5#>1[:6a4%D%P@/x<2L18b?1V9%a3@W" +8"=3l&B3=8a4%D%P(B9@=9l1+^?7Q17<4"7"8"7a3@W"&+"/lr1(?7a4%D%PG<7,z
hvac R2"6a4DF#=2(H9<8A4DFo"6mE+4&h6;9q+*68%1(%h-7>q:;2%"%R2Ya4DF&=2"h5/4A4DFoYmE+4#qw=8i^%h7>a4DFi1(%zR9@H5U4pZ4d5fm-7"5a6OW" B1(2B1A6OPo"8
ice-skating M8Y%c0|8/2i%iN%2L11XH8%c|8,i|2iis/2i%iH11V3H3{5h3[H2[Z6a5KFKgna3@PE@nkh3k;8a4DFEB3E;8l&?*67A3@P"1<2bH8%a%%PiiR4#0H8kh6z
icecream m8?9o+@/6O/2@:7j/1*3|5a5%K%Pg;4,q*14:4|9/4m(>6%9A3@PD}a3@P#%2&>6K%K%P}>6,A3@P#0}a3@P&;1#>9L12B7#3z
image,insert-photo,photo M2^9V5fH5U4I14)#&M8%"3%l2%@@%G%D%OH5z
image-aspect-ratio R6}n[NJ0Dn[NJ-8GH6[NJ4,n[NJ8jH4U2I16d6fm0"4H4V6Z6z
image-not-supported m21>#1>-8+9-8+9-9;2-9;2L2:#:=9@%1@K;3V19pZ3:7l2<1#<1zM5"8l3%G%#%@B1L12:7"5l3@J16 :7L5;3@H19axP##z
image-search R8"3v7H4V6h5B2a6OP +8&H4U4pZ4)#&vgJ(%Kh(1l2?5E%3">6#<6#?5E%4J2;-9:1q=8(B6?&<9a4%D%W,&:2@;L2^3+x2+2ozR5%ba2%#%P,g#%#%P,K
imagesearch-roller M20#v6H6V6H4v4Z0v5Nv8hjv-8NvEH2V4h4V2
import-contacts R7%D%c(>5,GB5+g%"%r5(:E%5(%g%(%S2+5D>"O{4=5c0 =5?3+5?5+5A12oPO%#0c1>5,DB5+K%"%"<5*85@;(%K%(%"=5,@<5<D?5"B5+1/1?5*19?5w5V6cr9(:2E=3(%g%(%m3%"4c(:*35&<iE%i(?,G:5=5g%"%V8c1<5*85@;(%K%(%"/,#+:5@%%z
import-export M9@KXh3v7NV7h3J7"4v-7nv7hEl4DDGz
important-devices M23"1hga^F("v9q:"""h5q1W(v-9q0u((m0bhgv-7h5zM20#H2U2)##h7[H7[h8knkNkH2V4Z8v5NV4fm-8X(E(@H7l2%";(#>#%(;#%";(EL15bz
inbox ~m0ohGa3@Pj,H5V5Z4z
incomplete-circle M22oA10}W"D>3D>3L12oV2a10}P}}
indeterminate-check-box ~m&}H7kZ0z
info _m^5nvjNJ0-8nV7Nz
info-outline R2>8bh(>6V6>8Z>6Jj=3Y=5q2<7#<7K=5#<7t5=5&<7T20B2ot&<7g=5T12@>8O<5O<5@>8ot2<7K=5mr(2?Q7;8#B2o#B2q4:3,XB5#>3#>3#>3#>3XB5,D:3&>3XB5&>x>3-7B5#>3t-7B5&>3Q2B2"6:3#B2ot2>3-7B5m8B3oB7h(>6vjZ>6z
input M21@H3)&#v4NV5Z8{4H3vGH1v4I18d5fR^6l4GGGv3H1[Z0z
insert-chart-outlined M9"7H7v-7NJ4,nV7NJ4,nvGNJ2%#:h(5V5Z5J0(6:h(5U4I15d5f
insert-comment M20#H4U2I14l4DV4fm&oH6kZ2J0EH6V9Z2J0EH6V6Z2z
insert-drive-file M6#U6I12d8ljjJ7XV3%L18%bz
insert-emoticon,mood,tag-faces R1>9#C6+7##O+8#os4+7}b>9}C17%xx2"7%x2oS17%x"1>9#Rx0cG+2,-8E%8-8-8s3%8-8Y-8s8@%8YYsE%8Y-8Ym3%-9c;3W%*67"%(%S16<3Y"5%YS14Y=7"4b%s=7"%"%"%m-7,c;3W%*67"%(%S9<3YY%YS7Y=7Xb%S7=7"1Y%"1m3%O%c2<3,D<1r6K:1E%H6;9c;#B4#?8@%K:1@%
insert-link,link M3>oc0(?"+E:@:E:h4V7H7a5KFW0h4v(>H7A3@P@>oM8"3h8kH8J9jhG{>h4a3:@:P,O/hGV17h4a5KF,(0
insert-page-break M4#0I12)#&vEH4zM20YljjH6)&#v7Z6J-7"V3%L18%bJGDh6[H9J8,h6[hjzR"3h6[H1z
insights M21Y)(>3#%1lE%5@%6c*3*09y4*09(B4,l&%5&%5axW,E;6,lG%6D%5AxF""8p)">3&%1l4%5G%6c<B9?4B9"B4,l2%5#%5axW,@;6,l3%6E%5AxF#3}fmj" >4&B7L18Ol&B6u3L15@luxB7L12Ol2B8>3zM3%"1Dbl2iL4Yli&L3Yl& %L3bz
install-desktop M20"7H4V5h8V3H4U2)##h4[h8kh4)#&vEnJEEKgrr&=#=V3nv7/l&=&=L12bz
install-mobile R7"8H7V6h7V1H7U8I10)#&vgnJ1GKgrr&=#=V3nv7/l&=&=L13bz
integration-instructions R9@hG:8C14+";4"3<"o"s&+;4&;xH5q|,wB4)r4":9Q3D%8@K{4q0 +1:6?8s/5+5+3=4)"B1%5q/B3+B3Z4d5fm-8"1:7r^+2L6ol3%9E%9L11b;3Y;3oJ1-9>2cw1,y5*34y5y5s<4y5?5y5?5<4?5?5*34?5y5?5m2+^1<4L13"4:7"5:7o"3b;3l1+1r2L18oz
interests M7B2"3a4DW!8DDF,-8R3"3v8h8v-8zM7#lgbZ0J12/5%c(B6,(;1%6&/5":7a2?5#?5Fg"%8c0##+2@+2KK?5#%8&<3KE?5Kg?5a2?5#?5F&?5&?5
interpreter-mode M20%"6%A1%"%P"9"5k%a1%"%W"@,V15c0 ;3*67"%(%"%M20#0Zv(%4A3%@%F#4"5h(a2%#%Pg,h(a3%@%F@@+6zM9oa4DPGGDDPK<4E?7A6OFbYc0"+3%#?4"<4@?7Q9?^2bom(;9":3A5KFK"7/2V20H1k?8c0(:2=1&:5"=1&=6a14"4PD%r3R1Ya4DW"Y,DDP-8,m7<2oa5KP&;2G%qB1(<5=4&+5Q15%9"3"5"3c&%3,G?1?j<9"%6A3@FX"7/2V20z
inventory M20#H4c(,& >&#v3)""?V20c0":":###Z4c>,#u#&V8?q1*6"(?V4c0(:(&&&mgoH9kh6J5-7H4V4Z6z
inventory-2 M20#H4c(,& >&#v3)""?V20c0":":###Z4c>,#u#&V8?q1*6"(?V4c0(:(&&&mgoH9kh6J5-7H4V4Z6z
invert-colors,invert-colors-on R2D;1V19cE<1,j&=3jg;7,(%6=2EB3"?5G:4zM6<5X%6A7;X;FD"3:3C4"7+8X%8#^x1s8E%2Y-7;7a7;X;F&<5g%7L1xz
invert-colors-off M21:9#1:9#;1#;^<9D/2l4/D/a7?X?F(=D?A7>5X>5Fo#1c1?5,@<6i6D=7(%l3:@:zR2"9cE<1,j&=3jg;7,(:9<6&<2"B2E/8L12"4;3zM8<8K%6o#l5=5K%6a7;X;P"=1Y;7L12b:7V4;1L9;O>7z
ios-share m16Kr"+L13D;V16nV4;L9+O+YKl4GJ4K{1axP&#H6axP&&V10q/(;#&h3[H6{1Z2V10hEV8h3axP##
iron M21Oa3@FE@v4q0"("vGa3@FEEhGa3@FE@Nq:u"(h4q1 :""{H6a4DFGDv3Z5ka3@F@EV9q:u"(ZV6z
iso ~M5%X%NkH9[NV9H9[H7%V9nzR9"9H5L19KJ&&v(%hgV17z
javascript R2"4v(Z%v%Nv(H13a^P((V10q:u"(h3q1 :""{h(%vin{H16q1 :""V14q0"("hEa^P((M9bv4%H7%v(H6{q/"+"%"%H9q1+*^%(%V9z
join-full M9oa3K?W,O,@K?W,j,m(%,c0( /G/@j%Q9+KYKa7XFW4q1+,#%ia9bPEj%R6Kq(<,&%%a8=Y=PW3q1/%#%%a7XF,(4
join-inner M9oa3K?W,O,@K?W,j,m0D>L8"7a5KW""-9>l1%(=Q9+KYKa7XFW4q1+,#%izR6Kq(<,&%%L15X:l1*1a5KW"(b>l(%"=q1/%#%%a7XF,(4
join-left M9oa3K?W,O,@K?W,j,m(%,c0( /G/@j%Q9+KYKa7XFW4q1+,#%ia9bPEj%R6Kq(<,&%%L15X:l1*1a5KW"(b>l(%"=q1/%#%%a7XF,(4
join-right M9oa3K?W,O,@K?W,j,m7%,c0"|D/EO%q1/%#%%a7XF,(4q(<,&%%c2;#<@K%@O%M8"9q1+,#%iL9"6>Y"7a5KW""-9>l1%(=Q9+KYKa7XFW4
kayaking M21#3a6+O+PEy5c(;9"G:^j,(;9"G:^j,Q4%6#3@#3H2kZc1B4,#B8*35@(a5:K:FO,K:K:FO,c>1=5">6"@"Z[zR2K%c(:,& >&#s>####u#&u&&&m12os(%2?1E>3"<7A4+D+P"8"7%cy3;4(;"%E"%s&/7*66E(%cy3;4(;"%E"%s&/7*66E(%a4%D%P&B7"<7C1%2"8/1W7%W7%s2>3(<6X:3&B8l1<5G:7a1;";P#%4(B5l2+7"<#;4(%"=5E?1i1(<2L18;##2@+3#0=7O+l(<1%E?2Y<4A32@2P#4"7%m-8>8G%4(%2;(?5u2y1#:7L12"5q1B7,#B7B8z
kebab-dining M7;YH11v5H7;{h?a2%#%P,Khyv4H6<vGh*8a2%#%P,gh;v(H3V8h3<V7h*8a2%#%P,gh;V1Z%{h?a2%#%P,KhyJ10(h?a2%#%F,ghyV1h(={hya2%#%F,Kh;{H13v5h3<{h*8a2%#%F,Kh;v4Z+vGh;a2%#%F,ghyv(H21V8hE/z
key M2^0h-8<A6OFXOa6OFW2OOFK?Gh<lx#&##DGzM7"5c(=,E(<EEs1+E@E@"+@@(<@E@
key-off R6>^4B9"7"4lxDGB4L2^0h-8:7zM3>8O;1A6OF"oa6OF"1:8@B1l7%9X%9"+1r1L2;1#;^<9D/2J5>3K>3A3@PX"5a3@Py4g>1z
keyboard M20KH4U0I16d7fm-9@N[nJ0@N[nzM8YN[H8J0@N[H8J(#H5kNJ0EH5V8NJ9XH8kh8J0GnkNJ0EnV8NJ3@nkNJ0EnV8Nz
keyboard-alt M21DH3U3I18d6fM7o[H5kJ&&V8N[J6#[H9kJ&&V8N[J7O{H8v(J(G[nkJ&&V8N[J4DkN[J2GnV8Nz
keyboard-arrow-down m7+Y=D=D=D=G=L18}ljOjjz
keyboard-arrow-left R5+"6=};ol4=G=L14OljOOOz
keyboard-arrow-right m8="6=D=G=G=G=L10Ol6OjOz
keyboard-arrow-up m7+"5+D=G=D=D=L18"4ljjjOz
keyboard-backspace M2^1H6;l3=E=L9OljOOO"+rL6;"3H21z
keyboard-capslock m12Y+D=D="+rjjjOL7+"3zM6"8Z2kH6z
keyboard-command R7+8@qu3,(?3+7t(/7"/6w6"?9{%H9>8v(%q0u9w6(?9w7y9(/7(/6T6%2@qu9,(?9+7y9+7(/6"/6Q3K%3@O%2q0 >3+7"?3t1/6"/7"?9+6Z%v4B4h(%qu9,(?9+6y9+7(/6"/7T3"7+8q0 >9+7"?9+7?9"/6"/6;+7"?9+7>3W?3w7t1/7(/6+6(?9v(%h4B4{%q0 >9+6"?9+7?9"/7"/6t1?3+7q>9W?9w7?9w7"/6(/6+7*8+7(?9,u3w7(?3t(/6(/7(?9w6h(%V9>8Z%q>9W?9w6?9w7"/6(/7T21O%2q0u9w7(?9w7y9(/6(/6*8w7(?9w7m(%KB2v(%q0*66+5(B8t1B5w2q=6WB8+2t+2"B8q0 =1w2"B5t(B8+5J-9+6,q*66,(B8w5w2w4w2(B5,*66+2(B8t1B8w2q=1WB5+2t+5"B8{%J3+6OV9>8h4B4v4B4J7%D>6q*6,(B5w2tw5(B8v(%Z%q=6WB8+5t+2"B5q0 =6w2"B8t(B8+2m(0>6,q*66,(B8w2tw2(B8q0*6+2(B5t1B8w5Z%{%q0 =6w5"B8w4+2(B5+2
keyboard-command-key R7%@c&,E%"=E%@%V8hGV6%A3%@%W,O%}H8v4H6%a3%@%W,@%@%V16h4{%a3%@%W,@%E%H16vGZ%a3%@%F,-7R6YV6%A1%"%W""7%YzM6%YA1%"%W"YO%V8J3%OvGh4v4J7%Kqr*1(%(%V16Z%a1%"%W",@m(1,a1%"%W",EH8{%q|"+(%"%
keyboard-control,more-horiz M6}c(:,& >&#s>####u#&u&&&m12,c(:,& >&#s>####u#&u&&&mj,c(:,& >&#s>####u#&u&&&
keyboard-control-key m5o"+"+L12X;l5=K=L19ol-7-7z
keyboard-double-arrow-down R8O+"6=Kob=X+KOO+l6OJ0O=rrG=D=G=G=L6"3l6Oz
keyboard-double-arrow-left m17="8"+rG=G=L19X+"7=OljOzR^8l1+rL7;ol4=G=L11OljOz
keyboard-double-arrow-right M6+OKX+b=oK"6=O+"8l6jzR3Olr"+D=D=G=D=L13"8l6jz
keyboard-double-arrow-up M6"7=X+"9l4=G=D=D="+rjjzM6"1l1+"+L12X;l4=D=L18"1ljjz
keyboard-hide M20@H4U0I16d5fm-9@N[nJ0@N[nzM8ON[H8J0@N[H8J(#H5V9NJ0EH5V6NJ9XH8kh8J0GnV9NJ0EnV6NJ3@nV9NJ0EnV6NJ-7"5DGH8z
keyboard-option R5XV5h6[J^0L9KH3[h4;l7oH21kz
keyboard-option-key R5Kh6[hjzM9KH3[h4>l6>oH21khgz
keyboard-return R9Xv4H5;l3=E=L8OljOOO"+rL5;"3H21V7z
keyboard-tab m11=X+@=@=H1[Z4/lE=@=L13"8l6jjjzM20O{2NV6z
keyboard-voice R2"5a3@F@EV6a3@W,j,v6a3@F@@m5<Ec0@&%K:g<K:S6?"5O?oH5a7XFOO?V22NvE<a7XFOj?z
king-bed M20}V7fH6)&#v3)&#v5Z<l?#Zl?&Z2=l?#Zl?&H22vgfm-9,H6V7h5J7,hgV7h5z
kitchen M20bV4fH6)&#v5zM8KNv3H8JGOv9I12)#&v-9J6OH8vgNz
kitesurfing M6@c0(:>&#&s2 >##u#&#&u&&m14B6&n:2L15%@+4l1B6"B6zM2x3kh(a5/K/PE(K:K:Pj,K:K:Pj,cu1=5(>6"E"H2[Zq1%6,@y5c1;9"D:^OW;9"D:^O,q1+4?5@ ?5J(-9?2c0"+4&:9@=2gB4K%8Q15%"9"5"9c(/,&/7*66E(%y3;4(;"%E"%u4,(;1w1&+9u9q?i9"+9(:7l(%5&>7A4DPOoV8c0(:>&#&h3c1<8,#=3i6@%4r6l1+^+1A7XP"1YH9=v3%N;l1=9";8c1>5*84@?7(<8KB6(<8;4W;5/5";5"/8m-8;>9yy7&%:;3#B1c%9*38";1(B6#<7(<4
label R7=K;AxF"6KH5U0I11)"=*8L22oz
label-important M3%"9Z1)"=*8l4+j/G+j/)(=*8h(1l4;Xz
label-important-outline m10oE%KH15l3%gL15XH6%J5XH3l4%-7L3KZ2q1W=>L2^2lG+O:q*6>(=>
label-off m3<#;"7"7L19#1l&&H5axP&&V7q0*8=rL2DzM22olG+j/AxF"6KH8l1^1z
label-outline M5B2"7B2Z0>6L19%5olE%7gB2H5B2zR7=3K;6#1>8olG<5O:4q*61;4(=5;4H5B2q*8,r1i8Q3"7;1@"7B2V6>8q0y9=1(<8t1+1i8Z0>6q1B4W=5;4
lan R3#2h8v-7hEvGhgV9h3V2H8v7h3[H6v4H3v7h8v-7H8kh8[hEz
landslide m15+7"3?9&%8(B3L6"5B5lG(%4[:l4"<4JG>&<7L8YH2v3=1l4"<4zM6"9B5lG(<3V22N0lG>7j=2zR7OV1lg(E#v4l3#J1%"L16bv3l2%#D%&V8z
language R1>9#C6+7##O+8#os4+7}b>9}C17%xx2"7%x2oS17%x"1>9#m6>3On>5a15?"5?F(<8E%6A8B3YB3P"8>2YR2DB4c;3"/"+8#%3">1@>6hE;2c+3r3"B8&?6">1E>6M4/6"4C4:"3<6Do=9Dos:(<6/6&h3<8c*08=6*14"<2*14#sB6"<4:4#J;xN>5c<2"/5?8#+5"<8@%6A8YPKB8"6m2>5-8H5B8a8YPD<3E%6A15?"5?FYB3YR2"9>6c*83(/r8&%3(>1E>6h3;2cw3"+3(B8#?6(>1@>6R4<4"4H9=6c*09*66*16(<2*16&sB7(<5:6&h4=8cB9=5:6"<2:6#s*07"<4*16#m/5K%6c=(:^B6&<^<8E%6N>5a8B3YB3PG<3@%6R6<6"4cB8*66:4(<2:4&s*06(<4*14&h3<8c:6=4/6"<1/6#s*^<6|6#z
laptop M20"8d6fH4U0q/";##H0[N4kzM4OZ6{0H4z
laptop-chromebook M22"8V3H2{5H0[N4kJ-8,hGv(h4J6EH4V5Z6z
laptop-mac M20"8)">9&L22KfH4U1pH0pN0)#&zM4KZ6{1H4J8"4ci5,]
laptop-windows M20"8v(d5fH4U0q/";##{H0[N4kzM4KZ6{0H4z
last-page m5=X+D=D=G=D=L7"8l6jjjzR6ON{2nz
launch,open-in-new R9"9H5V5h7V3H5U4)##Z4)#&v-7nzR4@[h3=l-9;b;"+"+L19O+V10NV3z
layers m12"8%-7+g?L3"4:l9Xb-7(=(<J0&%X+g?L21bl-9-7-9X"="<z
layers-clear m19;^4>9":9u2r3r3(:9>2Jw5G?2L21bl-9-7&>1#/7X;7X;8zM3/7"##/7l4/2D/2L3bl1=3"/7L12"6l2:(=3"+3"+3L12"8%4l-7<7g?3L3"4B7l9XD>5E;5L20?3#1#2"9?3z
leaderboard M7%#1H2V9h5%J7<(8H9/{8h5=J7/Yhg%{0H22z
leak-add M6@H3v3a3@F@Em8,na9bP-9b[c6W1g"1(1mG,H8a5KPgK[a7XFX-7m0"8Na9bPb-9kcj,(1K(^1m8,h3vEa3@FE@mG,Na5KPKgka7XF-7X
leak-remove R0@H8q0 %5*12"B6l1%9"%9Q9>9D+2}@M3D/7l2;4#;4C5B3X=7DB6Y@Y[c1=1,@B9i5D/7r6L8?b>7A9bP@o[c2?1,K:9u9X:1&=2l2%#%A1^1F}#1Nc0&:6?6G:4#B3g=9l1+3"+3A7XF"4#1Nc0(B6<3&B3;9&;4L19?3#1#^9?3D/7@zR4@nc0"%*37#>1(B2D:6l1+6"+6A1^1F"4@m5>4"3:2A5KP#^6kqr2B1&=6%2JG%6G%6"+6"+6A9bP#^2kc&B6,E>8%8g=2"%6
leave-bags-at-home R1;3bh>2v>2l1?5"?5V9H16v4:7l3@V8fnV3a^F((hGa^F("v3h*17zR1DN[nJ10:9"7:9L2;1#;^<9D/2l3=3@=3L5Y{1p, %5+5"""s1w5"(h6c0 %5+5"""s1w5"(q%1, >3|4l1;5";5zM8"8v-7:7l1%"%V18J3/5,vE>2l1%"%V18J3/5,v*67l=7=7z
legend-toggle M20"5H4kZ6J0#H4[Z6JgjKE%V5lg@=L10KDY?V11l6E=z
lens _
library-add-check M20#H8U2pZ2d4fm-7%3oL9}%l1+r1#B7#B8L17=O"9X+1zM4OH2{4pZ4kH4z
library-books,my-library-books M4OH2{4I14kH4J16GH8U2I12d4fm(bH9V9Z0JGDH9kh6J4-8H9V5Z0z
library-music,my-library-music M20#H8U2I12d4fm&KhEv5%a2%#%Pg,#%#%P#%&%q;W%%V5h4zM4OH2{4I14kH4z
light R3OV3nv3a9bF-8bI3a4DW,Y,h3)#&bbF-8-9m(bH5a7XP"4,z
light-mode R2Xc&?6,g#/4gKs2/4KKKs5&/4Kgs&/4gggM2"3Nc%5Ww5"(sw5(((H2ci5,( +5("s+5"""m18,Nc%5Ww5"(sw5(((nci5,( +5("s+5"""R1#[c0 %5+5"""s1w5"(V2c0i5w5(((s( +5("m0"8[c0 %5+5"""s1w5"(kc0i5w5(((s( +5("M5>9D%8a>96>96Fr1,a>96>96FW+1l1B6"B6c<9<9"B3<9"+1,s<9(B3,r1J12<7o<7a>96>96Fr1,a>96>96FW+1l1B6"B6c<9<9"B3<9"+1,a>96>96F,r1J1B6(0>6a>96>96F,r1a>96>96Fr1,l(B6"B6c*39<9*39"B3W+1s1B3<9"+1,zM7B5"8<6a>96>96F,r1a>96>96Fr1,l(B6"B6c*39<9*39"B3W+1s1B3<9"+1,z
lightbulb M9#1c0 %+"""h4c=Wi"(v(H9J3(9C8:#KK:Kbc0#+"/D%@K?V17c0 %+"""h6c=Wi"(k<A6>6O>6Fo#
lightbulb-circle _m0"7qr*1(%(%h3q*^+(%"%m3&%H9V15h6J0&%H9a5KP&GKKW"YD
lightbulb-outline m14B2"3=9;4*61q2:6(%#:6GB8,&B6r8E%4T12@>8Y+6K+6O>8bq0"B8=4#/5=3":7"%2";3l;4=1[/9h4B4zM7B5DB5Q9B9#B2o#B2t4>5#B3Q18>8OB9"8>8bq0@=6EK?2[<q0 +2|8?T15"8H9qw2,y|8t|8yk<qE&B6Eg?2,&>1#B3G>5M9#1vu8h6V21q0 +2|8?ty/8H9>8qw2,y|8T9#1
line-axis m22X+3r1r1GB3D%3L9%D#"1%1l1%"%O:4j:5K%9K:8(?3">5GGL2"7%@%"9l6jB1DD@:9E%9@>@=1L22"5=lE>8E?z
line-style M3"6h5kH3J6%,h5khgJ6%,h5khgzM3#0NkH3J4,NkH7J4,NknJ4,NknJ4,NknzM3oh8kH3J10,h8kh-8zM3Dv4Z8V4z
line-weight M3"7Z8kH3J0@Z8v(H3J0-7Z8vEH3J0-9v4Z8V4z
linear-scale R9%b%a2%#%F&/9"%n>2a2%#%FG%8,H6?9A2%#%FD%b%a2%#%F,KA2%#%FO?9"3N>2a2%#%FD%8,N>2a2%#%F#/9"%#%#%F,g
link-off R7XhG{>h4c1?1,@:"<9@:@:c0"+3u8#=3&<1#>8l1+6"+6C20;8"5=1#2"3>5#2oc0&?6&/4gggm(Dn:9lxH16zM2D/7l3:1@:1A4>9D>9F#oc0#?6#/4KKKh4v(>H7c(?1,E:(<9E:E:c0(%9"/1&>#?6EB7L8?3"1H8[N?3L13"5/7V17Z?3l4B1DL20"9?4L3/7@z
linked-camera M8;"4a3/@/W,O+,@/@/W,j+,R6@<c2=,D?#:D?D?H22a6OFjjzR6OaxP##Z<c0(;(%E<E<E<J1@fV4H9L7/OH4U2I16d9Jg}a5KW",(0KKPW0
liquor M3"4c0"<;4#+##;2V20H3[h6kH7vE:8C8:6"6+b"5<b"4V6H3J2jNv3H5J15=3%4u5*32a^P*68u4V3a^F((hEa^F("v4/8c0 +3|8;1*68>5lu5<2AxF"^0+4V20ph7)#&v-9%6)(<7(>R6DZ{h(JEO+4>5*32A3@F"6X/8V7Zv/8a3@F#B5#;5l>5<1V12h-7zM20#0h-7kh7z
list M3"3NkH3J0DNkH3J0-8NV7H3J4DZ4kH7J0DZ4kH7zM7X[Z4V7z
list-alt R9K{4H5V5J1:&H3>q*8,u>{6/q0 ?>>Z6/q?|>uV3>q|*8uuR1Xh6[hjJ0Dh6[hjJ0Dh6[hjzM7XN[H7J0DN[H7J0DN[H7z
live-help R9#H5U4)##h4l3@@Eh4d4fmj"6nkNJ2B7-7?5u>2A3+@+F"3"4nvic0(:+5&:":7&;3l1/4(/6c<7*36%9*86%9r1,(:u&&&s& >&#H8a4DW"Y,c0 ;8*36"=8u3#/5
live-tv M21Oh-7=l3<E<L16#lGDGGy?L10=OH3U2I18d8fm0"4H3V8Z8zM9}v8l7Gz
living R6%"1%a^F("[h-7kc0i5w5(((s( +5("V16c0 /8/2%%%Z0a%%F %ivE%a^F((mj%"v%h4vic0(<>9&<5#/5&+7V9c0*83*67(%(%(%hg%c*83,(%=7(%"%{B3A2%#%P}o%M20#H4U6pZ6d4fm("4axP&#H7axP&&vE%c0u2%1(?2"/5&:5V9a3@P@Eh5%a3@P@@{<5A2%#%P"9o%z
local-activity,local-attraction,local-play M20oq/(;#&V6fH4)&#v4axP,Dv4I16)#&vGaxP&&mG+D;L12"4%lE=#<":G:L6/}l4<*3L12K;l1%DD</E<#?z
local-atm R^7Nv(Zq1W(vEq0u((hEv(h4V8nV7n{h(a^F("v3q:"""h3{H9[NJ9(3H4U2I16d6fm0"4H4V6Z6z
local-bar M21KV3H3[l8bv5H6[Z2khgvgzM7+XK?KZ2=l(?#z
local-car-wash R7Kc;3W%*67"%(%,((%&?(%&?s(%"?(%#?c0 ;3=7"%"%"%mg,c;3W%*67"%(%,((%&?(%&?s(%"?(%#?c0 ;3=7"%"%"%M7Kc;3W%*67"%(%C8%#%X ;X ;S5%#%K%@%C5%D<3O:7KXKm11>2@B1A1%"%F"7%Xh(1a1%"%Fr2"B1L3"4v8a^F""Za^F"(v(Z2{a^F""Za^F"(v-8zM6%"8em11,eM5"3l1%G%Z1L19"3z
local-convenience-store R9XV4H5v3H2{3h8vGh4v4h8V7J-8@H9{N{H8V9NV8H8V7h3J5#h(knV7Z[ZV7Zz
local-dining,local-restaurant,restaurant-menu m8:"3<4#;3&;3L3>1@%a4DF,K=6J6?8(;1c1%3?1@=8/1K/7(<8">1(>1#/8G=5;1j:2sG/(:j:2;1c(%9"%9&B9@?4(<8K/7L3?"9;7l1+^+1L12"4+1l6;8O;8"+1r1L13+^3z
local-drink m3##"8/AxFX#2Z0)#(;L21#J9"7a3@PEEc0&@g+@g+s3@+@K+a3@PE@m6<(1H5?liGZ3=z
local-fire-department m12o>&:3#B9A3@Fb"7B6C9"8=8}<5#0o#0s3(<2@&>4c0y8*31(%2*87&B7zR6Olw4%5AxPoK<V2S4OD"3a8YF@;9O;6D;D;P %8j<L12}:l3%3@+7a4;5D;5P =2O/5YYF@?1g<A8:Y:F"6O
local-florist Rx2a9bFb-9bbF-9bM5=}<a2%#%FD#l*1/a2%#%FK,v|q=+"++a2%#%F#%&+Q18<Y?"7Yq1<y"+&/a2%#%FG&:l:|a2%#%Fg,v/q*6iria2%#%F&%#=Q5?X<XYq(<?r#<R2K%a2%#%P,K#%#%P,gM3"3a9bFbbbbF-9-9
local-gas-station m19?7X/3B1*01E?2E?2L15D%6l2:1#:1A2%#%F"5%ba2%#%F#%#%q%4W|1v7/1c0 %5w5"("s(w5((V14fh(V5fH6U6Z0v-7%Z%v5a2%#%FK,V9a2%#%Fy3(?7R2}H6V5h6J6,ci5,]
local-grocery-store,shopping-cart M7"8axW!4##F,GR#[Nl3=X=L5<"4K"5I12kH7+l||v|l>(=h7%)"?(l3=j%A^F#0DH5/l(&J16"6axW!4##F,G
local-hospital ~m("1hGv4hGvGH6vGh4V6h4v4h4z
local-laundry-service M9:7"6;3a4DFK=6,DDF,g=6zR8#B1O#U6)##Z2d4c0(:1*89(>9&(>9R0Dc%5W +5""sw5"("(w5(( +5("(M7Dc%5W +5""sw5"("(w5(( +5("(m5"6a6OW" B1(2B1A6OPo#0
local-library R2"1=A13"3F@Y{1q5<:b@=@?E%bE=V8qg</-9@=R2Ya3@W,,j@@F,O
local-mall R9OnA5KFXOH5U2I14d8fm-7Ea3@P@@H9a3@P@Em0}a5KPggNa3@W,O,Na5KPgK
local-movies,theaters R8@[nV3H8[H6V3H4{8NkN[h8kN[NV3zM8"7H6kNJ0GH6kNJ0GH6V7NJ10YnkNJ0GnkNJ0GnV7Nz
local-offer m21+"1=-9-9AxF"1#H4)&#v7q0 ;="+l9b)#;,l7-7q=*6=rc0*8|(*6rM5%Xe
local-parking R3@H6{8h4vjh3a6OF,(2m/YH10V7h3/c1:,# >##su#&#
local-pharmacy M21Kn=l1:E:&+urDH3[l2O&O[Z8kl&j#jJgbhEv3nvEH8kh3V9Nv3h3z
local-phone,phone M6=2}?9a15"5FO%9O%9l2/&/a^P"B2|4q1?%6@%7%7a^P""V20a^P("A17"7P@Da^P"(h3%a^P""q0";8%7@%7a^P|5"B2z
local-pizza RxC8+3#K/3@%4@B1OL1x2l8>9(6C18?8@%5"5%7#o#M7Xc0(:>&#&s2 >##u#&#&u&&m5Yc(:,&u&&s>&#&# >##u#&#
local-police R2"@Kv6c0K%5@;4}?4boK:6(/6bj+5b(2V5J2%"1%9>@;8E+&B5E+#B5>E;7E&%9@>6*34L12OB2l1%4@=4@>6<4z
local-print-shop,local-printshop,print R9YH5a3@FE@v6h4v4Z2vGh4vja3@FEEmE"1H8vgh8J3-7ci5,]m(-9H6v4Z2z
local-shipping M20YhEV4H3U1Na3@W,O,h6a3@W,O,NvgzM6"8%em13%-9##%H17V9%J(%be
local-taxi R8>2OB1A1%"%F"7%KH15V3H9[H6%a1%"%Fr2"B1L3ov8a^F""Za^F"(v(Z2{a^F""Za^F"(v-8zM6%"6em11,eM5"1l1%G%Z1L19"1z
location-city R5"1V5lEEE@[H3{4Z8V11J-8YH5kNJ0GH5kNJ0GH5V9NJ6YnkNJ0GnkNJ0GnV9NJ0GnV5NJ6onkNJ0GnkNz
location-history,person-pin Rxa9bF-9bbbFO=9Y=9L1x2l2<1&<1A9bF#^1a9bF-9-9m0#a3@W",O@@P,jm0"4<a7/X/PjE/2cB3(>9DEB8OEB8">9,K>7"B9O@B8a7/X/Pj@/2
location-off R2O%A2%#%P"4%bq0":*8">l3=@=Q18>"1="9ba7XF-7-7XXFg#/l3/@:q=*8";*8m4+b=G?G=v*1L3/@#D<l3/@/L5bc0K<X"3X"3s1?(;@+G<l3<@<"<(<z
location-on,place,room Rxa7XF-7Xc0K<X"3X"3s7-7?X(3a7XF-7-7m0b%a2%#%P,g#%#%P,K
location-pin RxB2qr5,&?2%3(/6%4&/3"%u6>7(%#/3Q5B2X%5KB2bq0"<1<5#%3t1B5#<q?^:7"%7#/t1%7#/q<8%7=4":1l%3":4q:5/9/9=4t<7=1=1/5=1|5q/3|6<7*61l/9*64%3(:4q/6i4=4(:1?(:2"%7&:8;7(B5"%7&/2?(B8"B5&<T18>8bq0r5i3&?2i4(/6(%&/3u7u6&/3(%(/7i3&?2i3m0b?5q(B3,(?6y5y2y5y2(?9,(B3?2(?5?3y3"?6y3t1?6?3?2"?5q0"B4y2"?9y3?5(?6?5
lock-clock m14%"4/l2>"?l*8"<L13"5vgZ%zM22"4c0D+1E%9Y-8Yc&B2,E;6y6g/7&H4c(:5,&*85&&V9c0(:2;9(>6#&viC4DB1OB1#Y%#c2<4,D/4"?9D+6DB8c<4*05=9*08"B4*08c4+1,Y@%9YYM6Xh5vy4A2%1#%1FY%DA2%#%FOO%J14Xc0E<1&=9jjjsj#=9jOs2=9OOOs6&=9Oj
lock-open R2"7c1:,#u#&su&&&& >&# >###m6-9h(V6A5KFXOZ>a3:@:PO/,[H6U0pZ2d10fm0oH6V10Z2z
lock-outline M6#0B2Z2V9>8H6zM8>1O[B2h6:8V6q0(/7u1&:8T1x>1t&:8>1T8>1Om8:1#B2H18q;W+1%8=1%9=^<8{0B4q0 ?9*6^<8tr1%8H6q*8,r1i8*61i9*61(<8V9>8q0y9=1(<8T6YB2h>8V6q0&B6"+8E%4T12 >8t3%4"+8T17B2OJE=1Y<9q*61=1r1=1tr1*61T9>8"5t=1r^+1*6^+1=1=^+1*6^+1
lock-person R8"1q1B5,# /9V10fh(V6A5KFXO[H6U0ph6/6A7XP"8"1M8>Oa3:@:PO/,[H8>J9:Xa5KWP0KKF,(0m0#a1%"%W",@"%"%P,Em0Oa3@P&+8(<2c?3w2"%7*68#+8*68s1?5/6#+8=8A3@P"8#1
lock-reset R3@a9bF-9bH1l4DDGH6a7XW"#:2KB1L6?"8+2A9bF"3#1a9bF,(8m2Yv(c0(:u&&&s& >&#{a^F("v3a^F""h4a^F"(vEa^F((m(,nv(c0i5+5("(s1 +5""z
login R1Xb=Y+l2=#=H2[Z0/l&=#=L1^7l5gJ9oh-8[h8d5fh-8[h8z
logo-dev R9@H5U4pZ4d5fM7=8"4>8H6V9Z?1c1/8W?^B3"?^?1[%6c0 =8w2"?1(?4"?1m4?E%2{B7H11/{<9Z>3{B7n/5a?3?3Py5y1V9?5a?3?3P ?1y5N/8{B7H11/{<9J4%#?7cw8":1(<3;9(?1,L13?7bZ:8l1B7D:1L17B9bZ:8J-9:1G:1h*63v3?7h=3q/1, +2*16/1*15/1w7k%2q0*32|1w7a??Fw2*15
logout m17Xr"+#=#=H8[Z0/l&=#=L17"7l5gzM4Kh8V3H4U4I8kH4z
looks R2}a7XF-7XNa5KP},Na7XF-7-7m0GC6O""^"7Na9bP"8,Nc0jg(1(1(1
looks-3 R9@H5U4c0":"###Z4d5fmGX%q|"+(%"%"<:"%"%V15axP&#H9kh4knkNV9H9V7h4axP##z
looks-4 ~mG"4nvGH9V7Nv4NV7Nz
looks-5 ~mGOhG[NaxP##[axP&#H9kh4kH9V7h6z
looks-6 R^5NknJ8(2H5U4I14d5fmGOhG[NaxP##[axP&#naxP&&V9axP#&h4z
looks-one ~mg"4nV9nV7h4z
looks-two ~mGYaxP&#n[h4[H9vGaxP#&NV9H9V7h4axP##z
loop,sync R2DV1L8Kl4DV6a6OPK<Y;l1%"%A8YF#0oa8YF-8-8m0"4a6OPg<-8;L5/X?A8YFDoa8YFYYv3l4GGGz
loupe R3Xnv4H7[h4v4NvGh4khGJ(ga10}F,#0h8)#&v-8A10}Fo#m0"8a8YW",(6YYPW6
low-priority R4Kh8[h-8J0K%h8[h-8J0K%h8[h-8zM2"1%C2"5:K"8Y%"8H9[l3EEE[hia4%D%P,-9H12V5H8%C4>K#Y#"1%
loyalty m21+"1=-9-9AxF"1#H4)&#v7q0 ;="+l9b)#;,l7-7q=*6=rc0*8|(*6rM5%Xem11;Y<L13"9%lG<G/a2%#%P";G<q1W;?l?;?*8a2%#%P@=@=
lte-mobiledata M6"4h3[H4V8NJ3GNv6NvjNV8H9J12,V8hgv8h5khEv(h3khEv(z
lte-plus-mobiledata M3"4h3[H1V8NJ2GNv6NvjNV8H5J7Oh5khEv(h3khEv(h3V8hgJ12gnV9n[n[N[NkNz
luggage R7OnV3a^F((hGa^F("v3H7U1p, %5+5"""s1w5"(h6c0 %5+5"""s1w5"(d8fM9%"8H8V9Z%J3/5,h(%V9Z%J?5(2hEV3%h3zR6"8h(%V9H16z
lunch-dining M22}c<2E/8G/8j-9>9jS1?O?xB2}zM5<5"3%c%5, ?8:4":5<6+5/7"B7=4#:8=4s1?3*37#:8*64a1;";P":5*36c%5, ?8:4":5<6+5/7"B7=4#:8=4s1?3*37#:8*64a1;";P":5*36c%5, ?8:4":5<6a4DF#:7=4v(>8sy9*16(:6*38cw5|7(B7*64&:8*64s(?3<7&:8=4c*37/3*6<6(:5<6sy8*14(:5*36cw5|7(B7*64&:8*64s(?3<7&:8=4a1;";P(:5<6ci5,y8*14(:5*36w5|7(B7*64&:8*64s(?3<7&:8=4A1;";P#o%[c1:1W?3*37#/1*64<7|3%9*36":4*36M2"6[pZ6)#&kz
lyrics R4ba5KP@G=V4fH4U8l4Gh9)#&k+A5KP"4bmGKH6kh4J3EH6V9h7J0EH6V6h7J7(;L19Oa3@W,@@V3NV1hGz
macro-off R9>8"7:5A9bF#^3a9bFG:5"B2zM3"3a9bFbbbbF-9-9m9-7%A2%#%P"4%Ya2%#%Prx/5l2+8#+8q:7B3<5B3a2%#%F#%&%c0(i9(;5r3&/5a2%#%F"+3&/5#%#%FE>2&B6lB1|a2%#%Fg,lB2:9a2%#%F&>3B8l3:6@:6A2%#%PoK%M2;1#;^<9D/2l4=4D=4qw2=w3"<9a2%#%F#%#%q?8*0^+w3lB2B2*02:6A2%#%Fo"5l:6*02"=4"=4A9bFo#2a9bFK<8(;l2+#+"+1r1z
mail-lock M22b>7V6fH4)(>9#L2"8pZ2vgB3a5KPKgzM20Yl-8K-8gV6l8KYgJ3Xv(c0(:u&&&s& >&#{a^F("v3a^F""h4a^F"(vEa^F((m(,nv(c0i5+5("(s1 +5""z
mail-outline M20DH4U2I16d6fm0"4H4V8l8KYgJ-8-7L4OZ6z
male M9%"1a3%@%W",X@%@%P,-7m0&a5%K%W,D%#+l4GV10NV4hj[N=lGDqr(E:(
man R4XhG)&#v6Nv7h4v-7NV9fmGEaxW,D,##W,G,
man-2 R4XhG)&#v6N%v7h3v-7H16V9fmGEaxW,D,##W,G,
man-3 R4XhG)&#v6Nv7h4v-7NV9fm&g/L14/DoO/b;Dz
man-4 R3;XhE=)&#<L10#2h4l1?(2?f<R0DaxW,D,##W,G,
manage-accounts M6Ya4DW,Y,DDW,-8,m4=7KB2L10"3c&+2,G=8=7j=^;2A2>#>F#"7<5V20h9/6a7XPi9j>8M20?5"6q0*32*06*63l1:4(B1((?3r5+9qw8w(B8*63L18"1nl*3"+9q*6/3(B8=3lr5w9("?3":4"B1q*05<*06=3c*01<3B3+2B6=3l(:4"B^"?3"+5w9q+8+"B8=3L16#1Nl<r9q=|2"B8*63l1+5+9"(?3(:4(B1qB5*3B6*63R7"8c(:,&u&&s>&#&# >##u#&#
manage-history m22=9"8<7":4(((?3r5+9qw8w(B8*63L20"4nl*3"+9q*6/3(B8=3lr5w9("?3":4"c*08%*08?6W/6l(:4"""?3"+5w9q+8+"B8=3L18#4Nl<r9q=|2"B8*63l1+5+9"(?3(:4(cB8i1B8y7,(/7R9#1c(:,&u&&s>&#&# >##u#&#R1Xv5+1l2<6#<6"B4(?9r(<9V7J10Ka9bF-9-9bbF-7@<6V4H3v6h6V8H6/6A7XPoKa7XPXXJ(0:4O>1A7XPKB8"3H3B6A9bFo#1hB7z
manage-search M7bH2V7h5J0@H2[h5J13%9XE;3E;3a5KW""+1r2L22"7%9zR7"1c0(=5(<5EEEsE"<5E@"<5@@@@(<5@EM2"9Z0kH2z
map M20%@h|L15K:b@@+D>Q3K@K+{5:q0 %%%h/L9"8>l6#:K=(>q<, +iV3%q0iiiR5"9lj&:V5l6#:z
maps-ugc Rxa10}F-9"4<L1#3l6?&q2"D<"a10}F,&0m4"1hEv3nvEH8kh3V8Nv3h3z
margin M3@{8Z8V3J16"6H5V5Z4zR1XN[nzM7XN[H7J8,N[nJ-8DN[H7J4,N[nJ4,N[nz
mark-as-unread R8;Xn=lg?EL4X+V17axP&&V7/q0( ;rL10%#"8K;q;+;"/M20YH7)&#v9I13)#&v-9fm0@?L13%"5X"1?V10l6%@<L20}z
mark-chat-read m17<#0E%E%"+r#:#D<G/"+"+zR2"7a7XP}j<V4fH4U8l4Gh6v(
mark-chat-unread M22Xv9axP&#H6lGDV4q/(;#&Z0:A5KF"9Ya5KF@(mjGa3@W,O,@@Fj,
mark-email-read R2"9a7XP}j<V6fH4U2I8zM4Ol8KYg[l-8K-8gJ13<"6E%E%"+r#:#D<G/"+"+z
mark-email-unread M22bv9axP&#H4axP&&V6q/(;#&Z0:L14Ka5KF"?@?L12"1DO[l8KK<E<A5KF#2bmjGa3@W,O,@@Fj,
mark-unread-chat-alt R6@a3@W,O,@@W,j,M6YV6h9B3a5KPu2GH4B1)&#Lx2l4GZ4d6>7A5KP"9YJ8OH6kh8J4EH6V9Z2z
markunread-mailbox M20OH10v6H8V4h6V0H6v6H4U2I16d8f
masks R9%Oa2%#%F&+8#<c(;8i&;4(;gB2(;&:9,E:4"<gB2";A2%#%FD%O#%#%F#Y%V9c0O@=X;1O%2X>8a6%O%FO>6,C18+"6;1#2"5#2bviA2%#%F"9%Om(6@vic0i5+5("(s1 +5""v3c0"/8<8#+7"B1@+8C4>9"4/7@%o=5@%bm17,c0@=5r9K/7EB1K>8a6%O%F"B1E+8vEc0i5+5("(s1 +5""J-9;^+8cw4/6u6%6(=9?6V10/c+8*17;4*38":8i8C10?2b<"1/3bobs1/7<";=2c<4/?1+2"/%9{B4a7XP(?1y8cw6|7*8w7(/9w7s*84/(<1+8
maximize M3@Z8[H3z
media-bluetooth-off M9O:7V3h6v4hG{:7zR9+2"5#2"7%7l*8;j?8j?8;*8#?5#?5V9h=L22o+3J|5r5":3(:3(:3(:3J2B2X=4r^+1E>8E>8i8%8*85*85%8i8L1^3;3V17a3>9@>9W"-8,DDPOB1E+5v(?2L1<9D/x;#;1z
media-bluetooth-on M9@{0=a4DF&*6DDW!8DDFDGV7h4V3J12b+L17=bH17v4=l&;&;*8>@<@<E<@+;;#;&?V21h=l3+E+&=&=J&;(:":":(:"/J1:O<(:":k<z
mediation m22oGDr1r1L18:7"3hg/3A9bPY#0B5@@PK#3a3@W"#<3G;6A7XF}>^3hE:A2>9#>9P#oa3@PK;2(h3:a7XFE%9g:4A3@W"K"a3@P#>9#>5A9bPo>3"1h5/3l(%8(%9L18Yz
medical-information M20XhgV4fn)&#v3H4U1I16d9fm-9ENv5nJ0oH9[H7kH5kNkN[NJ2(%V13h6{%J0@V16h4{%z
medical-services M20OhGV4fhG)&#[H4U2I16d8fR0Dh4[hGJ6"1hEv3nvEH8kh3vENv3h3z
medication M6@Z2[H6J11@H7U1I10d8fm(bn%[%hEV15H8vEN%V9%h3V12H16z
medication-liquid M3@Z2[H3J11@H4U1pZ0d8fm(bn%[%hEV15H5vEN%V9%h3V12H13J7-9c(=8,E"?6EDW?7;3@/x@?6V20c0 %5+5"""s1w5"(vj/4c1:7i4#(>9#E?6,&/4(<2GEG
meeting-room R4O{5H3kNV3h9{h5{5N[hGV6JGK[Nkz
memory R5bH9v6h6J&DnkNJ8&V9nV7fnV3n[nV3H9[H7)&#[H3[N[H3[N[I2[NkN[NkN)#&kNknkJGOH7V7Z0z
menu M3"8Z8kH3J0gZ8kH3J0-7[Z8V6z
menu-book M21Ka12oFE%ic(>5,GB5+g%"%r5(:E%5(%g%(%S2+5D>"O{4=5c0 /5/5%%%:, :5*05/5*05A12oPO%#0c1>5,DB5+K%"%"<5*85@;(%K%(%"=5,@<5<D?5"B5:B5:5B5/5B5/5, %|5%iV6a7XF&(m0"3%c(:*35&<iE%i(?,G:5=5g%"%V8c1<5*85@;(%K%(%"/,#+:5@%%JE%-8q1<3,#%/6V9/4A14"4F"7%bc(?,E/4/9G%;3{=6a9bPD%u9R3o+9{=6a9bPD%u9q1<3,#%/6V11>a14"4F&%|4c(?,E/4<G%;3m4%";4c(?,E/4/9G%;3{=6a9bPD%u9q1<3,#%/6v(%2a13"3F&%|4
menu-open M3"8Z3kH3J0gZ0kH3J0-7[Z3V6J18b=L17+o#1Y+"9=XlgKKKz
merge M6+1#1K"9%9l4;3G;3A4DF"^1>3vg:L9+1Y+1YXl4GDDr^+1L13O;3v5:a4DF":7#;3L19"9%9"7%9#^2"5+1z
message M20#H4U8l4GZ4d4fm&oH6kZ2J0EH6V9Z2J0EH6V6Z2z
mic R2"4a3@F@EV5a3@W,j,v6a3@F@@m5<Ec0@&%K:g<K:S6?"4O?"1H5a7XFOO?V21NvE<a7XFOj?z
mic-external-off M21:9#1:9#;1#;^<9D/2K:7YH4l^0Za4DW,Y,v(:7l5?8K?8zR2"8c0":u#&#s&u&&Zl%6g=1L12"4;3J2(2v5:7l&&V6a4DW"Y,{1:7l&&V6c0(:u&&&s& >&#mG(q*02>3i2"=6L5<3#%1A3@P}K
mic-external-on M9/2XH4?8a3@W"D+4,R6#a4DPDD{6nV6c0(:u&&&s& >&#{2a4DW"-8,H5L4Yh6L9"8H8ps2u#&V6a4DPDG
mic-none R2"4a3@F#>9EL15Ka3@W,j,v6a3@F@@m(/-9:c0*66%4(/"/(/s1/%4"/"/l*01O/a1/"/W"&<9,J6%O:c0@&%4K:g<K:S6?"4O?"1H5c0@+1#?2O/3OO?2V21NvE/8c3/8w8OE<Oj?2z
mic-off R9"1h(?q*0^:1w3#B5l1/3"/3c%6u8>&B9>E/8mGB2:7L15"1V5a3@W,j,v:8zM4/7@@D/7l6B1OB1V11a3@F@=4#>2l1=6"=6a5%K%P&<1%2c&?6,g<&:g<g:H5c0@+1#?2O/3OO?2V21NvE/8a7XF#%4uL19?3#1#^9?3z
microwave M6;}=1K<7b:9A3+@+PX?5Yc;W<9<9";1=7<1/1%1<3=9<3<7, ;w1>5*61l1+2"+2c*36+(/2":9&<7":9y9,(<7*38(?9*66*33|2i2*34y1*34*37,*8+1u5=1M7?5"5c:9, <8:2?1<4+2/8" =6"?9=6":6,#B1y9#<7(:9lr2r2c*15/i9=1u5=1*18,*38*12*69*33A3/@/FX?5"3c(:6,&B2?9&<8":9l1+2"+2c:6|%9*61>6*61M22O{2axP&#H4axP&&V6c0(:>&#&Z6axP##m-8,H4{2Z0J5}c0i5w5(((s( +5(" +5""""w5"(m0Gc0i5w5(((s( +5(" +5""""w5"(m0gn[Nz
military-tech R7}+3V2H7v8+3c0 <5:8=8+9;6l4:8#%1u9#<4E+1/9#%9#/4L9B7#2o#0/3"4>3#2ly8E<3#%9&/4E+1|9u9&<4D:8&%1c<*18+8i+8*86mG";( =(*6V3Nz
minimize M6"9Z2[H6z
minor-crash R8>2bB1A1%"%F"7%Yh(1a1%"%Fr2"B1L3"5v8a^F""Za^F"(v(Z2{a^F""Za^F"(v-8zM6;5}Z0/9l1B4@H5;1zM6"7%a1%"%W"@W%"%PE,m9,a1%"%W"@W%"%PE,M9+1KYO+1lEEL6+1#zR6O+^4%9Kl3EL19@+1zR3KnV0Nz
miscellaneous-services m14:7"3?^+&+2a<5<5F*08w5lr8(:6a5KF,(<7l1+8(:6c:3*11:7*3B8w5lr&+2c*09*15|7|1w3*15l(?4?a5KF(:8*69l|6(;5a++F*35|9n;a<6<6F*35<L6;D:5q*64/7(:8=9l(?4ya<5<5Fw3:5lr#+2a<5<5F B8+5l1+8":6a5KFW<7lr8":6a<5<5F*08+5l1+#+2cB9:5/7/1+3:5l1?4yq%4+2":8=9l/6";5cB3:6:8/9<5/9N;c:7, <2*13<5*3l/6(;5q=3|7":8*69l1?4?c:6B6<4, +3*15M8;^1c(:,&u&&s>&#&# >##u#&#m13:1X=7u6y4qB3|1B4w4cB1|3*01*3*04w4l>5y4a/3/3F B5|9lu(%5q*1*15|8*1l(:1+5a3@Fy6w4l*17(:8a//F|1|h(?9c*11,|1B8|2:9l*17":8qw1:7y6+4l(:1w5a/3/3F|8:lu"%5q*08:7B5/9l>5?4a3@F, ;8lu5?4a/3/3F*05/9l>"%5cB5::7:3/8:l1:1w5q<4/7?6+4l:7":8qB4:8/2:9Z?9c:1, /1*08/2*19l:7(:8q+1*18?5w4l1:2+5q:7B5/8*1l>(%5qB8*16*05|8mG/9:6a1<5"<5W",&?"<5"<5P,#?
missed-video-call R7}%V7a^F((H4a^F("{0a^F""Z2a^F"(vE%l4Dv(1zR0"5lE;9E;9[%5H5V9/2h4+4{:1H6;9l3:1@:D/2G/2?8?9z
mms M20#H4U8l4GZ4d4fM5"4l3%G%#%@L14%Yl4%Oz
mobile-friendly R9"H9)&#v3NV4Z0{6H9kH7v3I10d3fM7"3%l&%&=(<"<L7"6l7/-7/(<(<z
mobile-off M2;#%"%@;KX<V21I10)#(?l1?"?"<(<zM7"9V9<l9?b?zR7Kv9/lxV3fH7)(>"<L7;Kz
mobile-screen-share R7"H7U8I10d3fm0"8H7V5Z0JG/g;V15l3/EE/E{?cE:+G<#=G;D?q1=&/D;&/
mobiledata-off R6Xh3lGGGDh3v4/lxzM2;#;"+D/Y};V17H5l4DDGhEvG/l9;b;"+rz
mode,mode-edit-outline M3"7/5V21h3?5L17;1b>4lE?5E?5zM20?1K=3l&<4&<4a^Fr1,l(;3";3@?5@?5";3(;3a^F,r1
mode-comment M22DfH4U2I14l4Dz
mode-fan-off m16<4Y<6&/9;2a3@Fi8*34@/@/P"<6&B6C16;5K+4"6:8#"3<9#cEB8,G>"+7g<@/6L18?3"5>c1%<9@/7i1@/7&%1,G<9EB1j/3g=6gB3M2;1#;^<9D/2K/7Y:C3?7X?#Y=1#}=1c0D+@B1O/4K=6KB3l2/9*82q/8/%8<4a3/@/P(<6#B6C7:5"8%6X;x2}=1#2c3B8,D>r7K<E/6l3;7@;7"+1r1z
mode-night M9%#c(;2,E%3%g"<5a9>8b>8PW7<b>7b>7F"5-8=5}}F(0(0
mode-of-travel R5<^8>Q13;7#0+o#2q-8j;2-8(1;C4K/2X;#o#c4,X=4#>2X>7X%h3%3L19"4lG%G%h3+7A5>K>FoDcE<5,j#%7jO/,#<4">5K+4Ob:4q>6*88"?7(?1a2%#%P|7(:x%#%PK,#%#%PE:9#<9
model-training R5%"3%c0#&%@%&%Knc0(%&%E&%ga3%@%PX,m&%OnV21NJ6j%c0"=8i9@/1(%8D+2l1+2"+2a9bF((2=8lr2"+2A7XP"9"3mE-8GGv3a9bF-9bc0#/3;2D/7#:6K;4l1+2r2A7XPK"3a7XPX-7v3z
monetization-on _m1+^6B9V20n=7v(>3c(?1*36E:6r6E/7E+Z>6c:"B5;2";7#=5";7">6,#+u8#+(%9,*83w4(=1&=7&:4&+8*6G:8(=2G:8E=7,(?2"<9&;4@:1E/1V4N=7{>5a3%4@%4P#;5@<9H14<c*05(:1*64(;7&/2(;7(%,&+=8&+"=4, ;4=5"<9#=7">1s4:8"<9D:8@>1c*0^;3(<8#;3E:2@:6
money M5YNv8H5J7,H9a^F("v6q:"""h3q1W(V9q0u((m(Oh(vGZJ7jhEa^F("v6q:"""h3q1W(V9q0u((m(Oh(vGZzM2D{6N0V4J2"4V6Z6{2z
money-off R2%O>c1?8,#+4;5#%#:N/1A4DF"4K:9V3hE[:6q*8:8r8%4l1+7"+7q=1|6"%1|7M5<3DB6DB6K<3X%Y?7c0#B8"%6@/1@>1@>1l3%1@%1c*34+8(B5>1&+2>1&B6,&;7u2&>8&:n/c:x:9"?6@+2@=8@;3V21h3k:5a5KF#+5(:2l2/x/2"/7(/7z
money-off-csred R0%3X+3q=3w7"%4w7c>1W:1:6"%+9q%8+9?9":2l1;9*8a4<D<Fr(>2qy5*6(;5y7V3n[:1q*61:2(:4<9a4DFu=3l1+3"+3zM2;1#;^<9D/2l12<5o<5q*65+3(%5+3a2=#=P(;3yDDP(B6(;1l(>8;q%^?6";3#?3a5KF";5;3V21NkB8q=6*^/9*35%|1>2i3l4%7D%7"+1r1z
monitor M20@H4U1I3l("[Z2kl((h3d5fm0"3H4V5Z6z
monitor-heart R5:^2+5"4}/4lE:1O/1c*16<4i1%5*89%5sy3|1*89i5L7<8"3H2v5pZ6)#&vghja^P*89i5M20DH4)&#v5h6c<8, ?3/1;9%5L10"3?6l3:1j/1c<4*68"+5*68"?9,L16=2"1H22V6f
monitor-weight ~m-7ba3@W",j@@P,Om&E%Z{h(J1%,Z{h(J1%,Z{h(z
monochrome-photos M20KhE/L15@H9L7/KH4U2pZ6d7fm0"4h-8v(c&;,g&/ggs2/gKgV7h8JEjc0&;&/ggg{;c1;,@/"+@/@/sr@/E/@/V18c2;,K&/Kgm-8/,c0";"+@/@/@/V9;c(;,E/"+E/@/
mood-bad R1>9#C6+7##O+8#os4+7}b>9}C17%xx2"7%x2oS17%x"1>9#Rx0cG+2,-8E%8-8-8s3%8-8Y-8s8@%8YYsE%8Y-8Ym3%-9c;3W%*67"%(%S16<3Y"5%YS14Y=7"4b%s=7"%"%"%m-7,c;3W%*67"%(%S9<3YY%YS7Y=7Xb%S7=7"1Y%"1m3%@c&<3,G<^+6g:1@%Z0/2c*8&B4&?8E%g:1E%
more M22@H7q(,(=>L0ol5+Y:q=;"?>H22d5fM9"3%em5,em5,e
more-time R0Yv6l4?#>;(/G&+V8J7>2DA6>6O>6P"1#0cE>,-7E:-7-7a6>6O>6Pbj?1V4/3A8>6Y>6F#"3c0KDbbba8>6Y>6FY>4(0zM20KV2nv3hE[h3v3NV7h3V5z
more-vert R2Yc1:,#u#&su&&&& >&# >###m0#c(:,& >&#s>####u#&u&&&m0Oc(:,& >&#s>####u#&u&&&
mosque M7YZ0q+4B1;4:3:5w9:6(B4c0(<1*65&%3(?4E/5L12"X?4@;4A3>@>FOXB9qB1%5:6"B4+*12;4*13m17(c0(:&E&Es&">&@c0 ?4+"<8""?2V13nkfH7)&#[H3V8?2c=*34"u8"(?2,(:&E&ES0K>,Xc0 ?4+"<8""?2V21h9vGc0(:>&#&s2 >##v4h9V8?2c=*34"u8"(?2
motion-photos-auto m2;8X;8l1%4"%4C4:5}/3D"1:Doc0D+1@%9YYYs8E%9Y-8sE%9-8-8-8cu,(?7:5&%8+2L7;9#;9C9:5#<2}%4#o#c5%2W0D+8}}sG+8}(0}S2"7%xoc0r7<2&;6;8G:2M7K%C7O<3O<3XK%XS4O<3DK%S4=7DK%DS7D=7XK%m5B3@+9h*07L10;o<N<9zR2"8c3<1,O&=9Ojs&=9jjjsj#=9jOs2=9OOOmy1(0%Z+3l3B1Yh(<9ly2&B4hE/3ly3#B4H8/8z
motion-photos-off M20;4#0;4@:6@:6";9D+3l1;9";9A10}F#oa10}F"5=8Y/3l1;9";9zRx0A8B1YB1PK/2X?7l1+6"+6a6OFYB9YB9l1+6"+6A8YPo#0M6<2@?7A10}Po#a10}PY/3"5=8lr5r5A8YF#0oYB1YB1FX?7K/2zR8oa6OP*68#?7L9/3O=8A6OP"8o
motion-photos-on m2;8X;8l1%4"%4C4:5}/3D"1:Doc0D+1@%9YYYs8E%9Y-8sE%9-8-8-8cu,(?7:5&%8+2L7;9#;9C9:5#<2}%4#o#c5%2W0D+8}}sG+8}(0}S2"7%xoc0r7<2&;6;8G:2M6oc0E<1#=9jOjs6#=9OOs&=9OjOsj&=9jjm1j%C7O<3O<3XK%XS4O<3DK%S4=7DK%DS7D=7XK%
motion-photos-pause m2;8X;8l1%4"%4C4:5}/3D"1:Doc0D+1@%9YYYs8E%9Y-8sE%9-8-8-8cu,(?7:5&%8+2L7;9#;9C9:5#<2}%4#o#c5%2W0D+8}}sG+8}(0}S2"7%xoc0r7<2&;6;8G:2M7K%C7O<3O<3XK%XS4O<3DK%S4=7DK%DS7D=7XK%m5 %cE<1,j#=9jOs2=9OOOs6&=9Ojs&=9jjjm(bH9V9NJ4,nV9Nz
motion-photos-paused M22oc0K%2G+8}(0}S2"7%xoc0(:9/2&<2=E<8l1;8=8C4:7}:4D"1B5Doc0D+1@%9YYYs8E%9Y-8sE%9-8-8-8cu5,(;5:7&=9+8l*68(;9C9=9#/2};xo#c5%2W0D+8}}M5%DC4=7DDD=7DK%S4=7XK%XS7O<3XK%S6<3DK%DR^6V8H9v8J4,V8nv8z
motorcycle R7%}c*03,*05B1*08B1L13+1OH9[h3%9lxh-8:C4B^0#oBx"4%a4+94D+94FY>2?7L13B4"4c*02:7*04<3*04%c0#+9#B1D%D%D%s4%&B1D%G%s&B1G%G%G%m-8=6K/6A2+9#+9PO+7"7a2%#%P,gc1:2,#B5?4#<7"?5H6{%zR7+7"7a2%#%P,ga2%#%P,K
mouse R3"v8h7c0GE-7+-7-8M4"5a8YWW6,vGH4J7(4a8YF-7Yh7z
move-down M3"1a5KFDB8D>1lr9r9L7"3l4DB1L7#1lr1r^%8(%8v*06A7XP""1a7XPX-7h3[H8a5KFgKm19,V4h-9v7J&&hgV6h5J-7Dh9v7h-9z
move-to-inbox ~m0ohGa3@Pj,H5V5Z4JEgnV7hGv3H8l4Dz
move-up M3"3a5KPDB8G>1lr9"%L7"1l4GB1L7@K%9D+1l1%8"%8vB6A7XF""3a7XFXXh3kH8a5KPggm10,v7h9v-7J7KhgvEh5zR3Dh9v7h-9z
movie,movie-creation m18D#DhEl&Gnl2DhEl&GH8l2DH7L5DH4U2I16d4z
movie-edit M4"8v-8Z8V6q0*8*6rT20DhEl2DhEl&Gnl2DhEL9DH7l2DH6L4Dq*8,r=T2O{2q0 ;="+T4#0h8kJ15/G<L14"8>V21N:l5/g/J3%yyyq*3*3y*3ty<ly?##:;yq<*3<yt*3y
movie-filter m18D#@hEl&Enl2@hEl&EH8l2@H7L5DH4)(>9#L2"8pZ6d4Jj?5"1/5L10"8l(/5&?5L6"4l2?5(/5L10}l1/5#?5L14"4J5=9E<1L16"4lu4&B6L13"1l2B6u4L16Yl>4#B6L19"1z
moving R9?b?#2oV6hjl2<#<G/D/a^Pr,l(/(/a3@FG/,L2"6=@+"8l5<g<a^P"+,l1/"/a3@FD/,z
mp ~M6%bH11q1 :""v5h(%vG%h(v3H8vEH7V15H5%vgq:u"(m9OH14V9h3%q1 :""[%q0"("nJ0EH17v(%h(%z
multiline-chart m22Xr(%&>@/qE/E=-8E?G%/-7?@l1+"+A9bPb=Xq4//O;@/l&>@<GGL2"7l1%"%OjDDDG=q1/#/"%D=NqwE%&j/z
multiple-stop m17DDDGDV9hGV7h4J-7@ci5,( +5("s+5""""w5"(w5(((M6Xci5,( +5("s+5""""w5"(w5(((m^0h4kH7vElGDDDJ7,c%5Ww5"(sw5(((( +5(" +5"""m4,c%5Ww5"(sw5(((( +5(" +5"""
museum M22"1V9L1x#b[Nv9H2[N0knv-9JjXnvGl&@&Ev4H8v-7Nl2@#ENz
music-note R2@{0%5A4DWW4"7V7h4V3z
music-off M4<@@D<l9bv/a4DW,#@%v(?l5?K?"<(<zR4Xh4V3hjv5/lxz
music-video M21@H3U4I18d5fm0"6H3V5Z8zM8"5a3@PD&;V6h5[hEv7a3@PE@@@PEE
nat M6;2"3H11kH6;2a3@W!2M4"3ci5,]m19(GE[hGB5A10}FK#[a8YW"W6[a10}Fb>5-9H19[z
nature R3"6:a7XFO/-7XXW,(4,XXFK;XV20H5[Z4khjz
nature-people M22:7b:7a7XW,(4,A7XF"4"6B6V20H6vEZvGa^F((H3a^F("v4Zv5Z6khEvE;8a7XFO:7j>5M4%"1a1%"%W,,E"%"%F,@
navigation RxD%#0<l??O;EO;@ ?yz
near-me M21@@}%{l6;#?#?O;Zz
near-me-disabled R2O<4L21@lE<4bJ10=^3+4L4/2"<9L2;1#;1l5B7KB7L3b=9{+1l7B7#;3L12>#1Z+1l1;1G;8l5B7KB7z
nearby-error m12X=D+D+G+D+L7=oJ0"1=L4;ooD;l6OV7/lG=G=)&;,l-8Y),#;l8Yq1+"/#;,l4=G=vE=J8 ;N[nJ2(0nv8Nz
nearby-off M21+"3+"8;"6"7"4/l2/&/L12D;b;XYK/l2=&=axP#;,l8Yq1/"+,#;m|X;r"+E;E;&=#=axP&;,l-8-8axP,&;L5/Y"+D/l1+rJ-7G/rr*8;L7=ol;*8L7b;D;ol7/X/J2/gL12X=l*8;D+D+z
nest-cam-wired-stand m15;3"B1G:1+2a6<6O<6FW2=5l1>:9i6;5Q12%4"5o"5a5KFgK[a^F""h8a^F"(ka5KF&B9GB6l>7r5AxF"8o%V3)&:7(>9
network-cell Mx2N0V2J18&hEV9;l3Ez
network-check R5>Ka%%Fw1/3l*07:5g:8"1=5q|5+3|6>6a2B1#B1F@>7+2lB1*03L16+K%a%%FiiRblxa12?o?P}%3E=2l1:9&=8C9;9@;4D?4K/7"bm20##&a15"5Fg%9E%7li3#;2Q19:5b:7#^1mGD#&q(/1(/&=6(;9li5#>2q=3+"/1>7M5"3lxa7XPDB3&l1/8&;8A9>b>FK"3
network-locked R9%}h%V1L1#0Z3vEa3@P"&/v*3c0&%#G%D%G%m2%Ov(%a2%#%Fg,V16a^F("v4q:"""h5q1W(vGq0u((m(,hEv(%a1%"%W"@,z
network-ping R2"4=7@+1OB9#X%l8%Y%H4[Z6khj%l5:5g:5A2%#%WW9%O#%#%F"7Y%q0 %2/>7z
network-wifi M24Y>8A17"7FoDC7<1D@B7K>,Y>8L1x1J&1B8B9C5%1XB8Y=7OoOs6+9"B8bB8@B7lr3"+3a13"3F(5<B1z
network-wifi-1-bar R2DC7<1D@B7K>,Y>8L1x1#4Y>8A17"7FoDm3<2};4C14<4"4<"3/"4o"4s&<4<E<2;4L2>2bB7C5%1XB8Y=7OoOs6+9"B8bB8@B7z
network-wifi-2-bar R2DC7<1D@B7K>,Y>8L1x1#4Y>8A17"7FoDm4?8b<8A9bFooc(?6,E+%G?8"<8lG<G<C5%1XB8Y=7OoOs6+9"B8bB8@B7z
network-wifi-3-bar R2DC7<1D@B7K>,Y>8L1x1#4Y>8A17"7FoDM2>2bB7C5%1XB8Y=7OoOs6+9"B8bB8@B7l&;5#;6A1^1Fo}c&<1,G+6?1j/3">3z
new-label m2^2G+O/axP(=;hEvjH9vEH3V7q/(;#&Z0axP"=;J(1@H7vEH5v3H2[h3v3NvEh3z
new-releases m23o&+&;<E?E=*8(>E/L12@Y="%O?D?lE=;<@?L^2l2+#;*3@?@=;">@/L1x1l3+"%">E/@=*8*3E?J(0KnkNJ0GnV7Nz
newspaper m22@(?"?L18?@"7D?"5<@l(="?L12@l(?"?L8?@XD?K<@@?D?#@{6I16)#&zR^9H4vjh7J9,h-7kh7J0Gh-7kh7J0GH4V8Z6z
next-plan _m6"1>7hgl2/6&/6a5KFE?6(?4KKFG;6@;8lu6*32A5>9K>9P"5>7"1L18Y>7z
next-week M20XhGV5q0*8*6rAxF"4@hG)&#[H4U1I16d9fR0Kh4[hGJ^3%((@EEE"(DDz
nfc M20#H4U6pZ6d4fm0"8H4V4Z6zR8Ohg)&#[/8c*6<5( >8("?2W:>###s2u#&c0y4w(<8((?2V8h3v8H8V8NV6H6{2Z2z
night-shelter R2@Db{2Z6V9J&/5b%a1/5"/5W",#%"/5"/5P,&%R7"8h(v(%H8V18H7v-7Zv4%h3%V12H15axP##z
nightlife RKZ4ljbv4N[H5kNvGJ9:D"+&h-7l1+#zR7Kh5v3hEv9a3@W"EEl1 /z
nightlight R4#c1;2,@%3%K"<5a9>8b>8FW7<A10}P"4#2a10}P,&0
nightlight-round R2B^2c0E%7#/j=2K<1-7;7c;9*36?5(=9*19(>c(:|4&/7*3E+8*14cG%1=-8:2D<1-8%9Y;3C4+4"6>3b:3#2"5B1#2c?3W+3*08#:2|3c>5|^:(%3/(>A8+6Y+6PoB^2
nights-stay R1:oB8a10}P %3(0B7A10}F">8olB2+2a5KPO:"?3A4DP"^8a4DP&:2@%^0}F"1+8GB2}}P-9/6g+1M7"6h*18A3@W,D#0h3c1:,#u#&su&&&
no-accounts R5:8}>4q<1*66<2r4a3%@%FG>4E:8z_m0"3c&<2,G+5;j:4#:2A8YPDoa8YP"=9G>l2;6#;6a3%@%F#>9#>9l2/#/Q12;8"5o"5m6<^>L7:K=9A8YPoDa8YPO<^2>
no-adult-content _M4oa8YP"?G>L7=bN;L7:K?A8YPoDa8YPO<o>L16+"5n;l3<@<A8YPo#0a8YP-8-8m10<#(=&"=&h(=ly"y(H9?l1=#(=#Z=l?( ;"zM8}ly"*8(H5l1%#L5"4Z%l;( ?"Z%L8ol1%&J8D ;( ?"H19l(%&"%&h(%ly"*8(h(%l1%#(%#z
no-backpack M21/#1/#;#;"+D/D/XDY{2I12q%W|l;;zM6"4kh3/lxJ8;&L7D/V2h3[h4V2h3[:c1?%@#@@>v9/l&&V12z
no-cell M8;OK:#<AxPX"Z0axP##{3/l&&V6J1^6=(uAxP"7#3H7axP&&V7;L1+D/l1+r"8+"8+zR5/"8Xb;V18z
no-crash R8>2bB1A1%"%F"7%Yh(1a1%"%Fr2"B1L3"5v8a^F""Za^F"(v(Z2{a^F""Za^F"(v-8zM6;5}Z0/9l1B4@H5;1zM6"7%a1%"%W"@W%"%PE,m9,a1%"%W"@W%"%PE,R2O<6b:7@%4l1+1r1L12@%4"5%4,l1+^+1z
no-drinks M5;@H21[lj/Xggh6;l1?&H7>J14"9=L18#0;v/H6kh5vglr(%-8/-8<"+r//"8/"8/zR6/"9"3"5;V19z
no-encryption M21#1?8L4/2KL3O/2l2B4#B4C4+2Y=Db/5D}{0pZ2c/3, +5*05=6*12L19?8#3zM8>Oc0(?^<9E:@:E:s3:"<9@:@:[H9=6L20"8<4V10c0(:u&&&h(V6c0&?6&/4gggc&%6,G=4">3G>4D+L8>X/4z
no-encryption-gmailerrorred M8>Oa3:@:PO/,[hG/7L20"7:7V10fh(V6a5KF-9?3(%6L8>OB7zM2:#:=9@%1K<Y:3AxFD}{0pZ2q%1, >3|4l1%6"%6"+1r1zR2"7axP&&c0i9/7(:2=8r9l2;1#;1c*37+1u=8r9=8
no-flash R3>3"3>3#+5#+5"B4@;7l5<K<|/3H3=c*88,(=?2(="=v9+c0 ;8?2"="="=Z2;a1="=F"%5(/2l2:8#:8"+1r1L18"8zR0#0a4DPy5-7>2l1%7"%7a3@F*82*15#%#%F,K#%#%F#%&%q0w3*15*82l1%7"%7A4DP}#0m8G;3L10;3YZ?5l1/8"+N%4c;8W=?2"="=J2+-9%7H22L19"1V7h(V2h4z
no-food R1<5Y%2"1Kh5V1Nv4h5l(<8"3?9zR#1{a^F""Z3a^F"(v(J20>>L2:#:=9@%1l5?K?C3/8b;7""1>9""5Z1:7lxH1[Z5v*17l4+9D+9z
no-luggage R2?5bv>2l1?5"?5V9H16v4:7l3@V8fnV3a^F((hGa^F("v3h*17l3@zR0%@%h3V6hEJ10=9"7=9L2;1#;^<9D/2l3=3@=3L5Y{1p, %5+5"""s1w5"(h6c0 %5+5"""s1w5"(q%1, >3|4l1;5";5zM8"8v-7:7l1%"%V18J4?5,h(%vE>2l1%"%z
no-meals R6"4V6c0(?6#/4GKG{6:7l&&V14J4+9b<1L10B2o;5qw9:4(B2:5v9H7v-9a4DPGGV5;3L=9@%1#:#:l19;"9;zM6:7bKX;3V9zM9#H7[:7lxJ4XV2nv6:7l1;5";5q:4w9:5(B2
no-meals-ouline R8>8"4B2hEV6q0*66+(<6t1B8(<^%9u6q>2*35">5*35{6:7l&B2&B2J2>1X;7r^+1(0+5(0+6q|8:i1:2|4B2i2B2v9H6>8v-9q(B7,(>9i3u1i4r5r3T3bV5;1L?@%2l1+1r1zM5B2bZ:7L5B2X;3zM9O:9V2B2H6>8[:5zR2>8bV2B2h(>6v6:4l1;2";7q:|8:2i1B2|4B2i2
no-meeting-room R^1h([Nv(l9?b?(/"<j%j%V21H3kNV7%lGG"<(/J3 %L5%@H14{h5{2%l&&V6hEz
no-photography R0>4Y:2X+8D=6b@h6l1;3#H20axP##{2l*02:6g:g:Q17"3%4"7"3a5KFjB6G;8m9%5"5:9L18:7#1H4axP&&V7c0i9/7(:2=8r9l&&L2:#:l19;"9;Jjg>9(%(%qw7:6u9:8a3@PEEqB1i2:9u8l(%(%A5KFX"3a5KFX+9D<2
no-sim,signal-cellular-no-sim R8>9KAxF"7@h-7L7=6K<4"9"6=8zM3=5@;8#<8K:5KX?7V19pZ0B1q%3*01>6|6l1;8";8"/7(/7z
no-stroller M6"8c1:,# >##su#&#&u&& >&#&R8=5@c(=6,&%4"/7E:8#B3lE%D:1L17"4:7v-7>c%8*68>7(/7"=5(/7?7W<5=6"<5"+8V7Nvi2A3+@+F"8=5@m-7>8X=7L2;1#;^<9D/2l7>7X>7&=6@:2a^F ?6"=5h6=6l1:7":7AxF"6#2)";7(<l1>^>^+1r1G;G;J2;g=4c/7*32%8y2>8(B9a9+b+F-7;1*13l4/5D/5z
no-transfer M21:9#1:9#;1#;^<9D/2DO;3V16c0 ;8<9"=7"#/2V20a^F""Za^F"(v(h8{a^F""ZqB7, :4*03l1=4"=4zM7%"7eM6"1V8;3L8:7"1J2;3gL5?8#>5C7/4#:6b+8#o#c4+2,Y %YD{0q*01%2*19>8L13;3"1H18V6z
noise-aware R6"5na^P(>5<2DDFu3(=1l(<6(<6A2=#=Pb}%a2%#%PD>5iNB2a4%D%F-8>7%c0"/2+9#+^<5@/7l1<6"<6q/5/5+4;2A3@F"3"8a3@F@EmG&%a1%"%W,@W%"%W,E,M3=O%8l1%8"/6q%3*86"/4(%7L4;5KB2qy?1(/5"%6m5;6&:6*87(;1qu5<5(;;7l;7";1q;4i4";*87M4+9b/6l(>6w5a10}Fw4">5l1>6+5a8YP +4(>5M20+O%8a9bF(/5(%6l(%8"/6q?2?"/4"%7zM4B4o?9l(>6+5q:2"B1+4">5l1>7w5a8YPw5(>5m13:7-9<1q*85i3(;*87l*87";1q>6<3";;7zR3DB7V2B5a1^1F&,[B2a8YP#,m&"5;6[B2a1^1F#,kB2a8YP&,m8%1g:9">7+5q<2u5+4(>5l(>6w5a8YPw5">5m+5E%3">6w5a10}Fw4(>5l(>7+5q<4>3+5">5m&<8O%2"%8"/6q?y2"/5(%6l(%8(/6a9bP(/5"%6M6?9#0%2q;5%3";;7l;7(;1qu6*33(;*87J7?5u4;7";1a10}F";*87l*87(;1q*84%4(;;7M3="7+2a9bF"/5"%6l1%8(/6a8YP(/4(%7z
noise-control-off R2Dc1+4,#?9<8@>5"B5L17+@=a10}F(0;1*01l1+5"+5A8YPoDm8Yc0"+4*38#?9(B5@>5l1+5"+5a10}F B1(0;1lr5"+5A8YP#0om-8Ya8YPE>5(B5L6=#0+a10}F};1B1lr5r5A8YPo#0m-8-8c0r4<8&?9"B5E>5L3%9O%9a10}FW0;2l1+5r5A8YPDom7%jA4%D%FX}%c0"/2+9#+^<5@/7l1<6"<6q/5/5+4;2A3@F"3"8a3@F@Ena^P(>5<2DDFu3(=1l(<6(<6A2=#=Pb}%a2%#%PD>5iNB2a4%D%FG+7Gm%O%a1%"%W,@W%"%W,E,
nordic-walking R9#3h(%v-9H19zM7%3"4H6l&bZ%3J5>7-8%c1:,#u#&su&&&& >&# >###M9;Y>X#3N:l1;-8#:#v6Nv-7%l&:& =EC14;o"6;"3"9"3kc(>,E%(G<&+l((=a2:5#:5F&=5*84L6Y<V13NV9=z
north m5b"+"+L11K;V22NV5;l4=D=L19bl-7-7z
north-west M5"5NV8+L18=#0l1+rL8+XH15V5H5z
not-accessible m14"1B5E+2E+2c<2*34?4i7"/3*61+8*04;4B7"//6:9:<9/2=3+6l1/9"+3A5=K=F"9"1[a8%Y%Pg(>5R2Oc1:,#u#&su&&&& >&# >###M2;1#;^<9D/2}o;3V15pN:7l5=1K=^+1r1zR0#0a3@P(g;3V12:a5KW,K>K>nB7A3@P}#0
not-listed-location Rxa7XF-7Xc0K/5X"3X"3s7-7?5X(3a7XF-7-7m;8"3?5h(?5V14Z?5J0&;7h(?5c0&;4#=2&=x=2G<8,u6y9(?5(?5(?5s(?5?9(?5"?5H8%a3%@%PX,c0#:9&=x+1&=2D<8
not-started _m("4H9V8NJ1,V8l5Dz
note m22}jjH4U2I16)#&J-7G%K%K%H15z
note-add R4#H6U6I12d8J2"4hEv3nvEH8kh3vENv3h3JE-7V3%L18%bz
note-alt R9@hG:8C14+";4"3<"o"s&+;4&;xH5U4pZ4d5fm-7|5c+1, ?5<4?5?5s*34?5y5?5y5*34y5y5<4y5?5y5M9:"7H7k:4l5>6g>6#:x:2J7?5-7?3(B6"B6&:2&:2"B6(B6c/|%1|?1,l1+^+1c///%1, ?1
notes M3"8Z2kH3zM3O[Z8V6J0XZ8kH3z
notification-add R0#0h4c0":u#&#s&u&&m4(1a6OFDK=6V17N[H4kNv-7a6OPD%g;vya1%"%W"@,v?q1B7/8">5>A6OF"4bm10(hEV5nv3hE[h3v3NvEh3z
notification-important R8"6vgc0E(=g=G%j<V4a1%"%W,E,v?C7=K+OX>O"1v5l&#{Z6v(Jg,nkNJ0GnV8NJ(})#&hG)##
notifications Rx2)#&hG)##m6jvgc0E(=g=G%j<V4a1%"%W,E,v?C7=K+OX>O"1v5l&#{Z6v(z
notifications-active,notifications-on M7%8DB8O:5#=5a10+}+FG:2X;5Na8%Y%P@%5j+2m12<9O+2Na10%}%FG:2-7;5lr2"+3a8%Y%P@%4O+2R8"1c0EB7(=4g=4G%j<2V4a1%"%W,E,v=8C7=3K<6OX>2O"1v5l&#{Z6v(l&&Jj"1q/, +*04)"+4(:8q:5*36:5y8hGcB^:>##B1#
notifications-none Rx2)#&hGq/";##m6jvgc0E(=g=G%j<V4a1%"%W,E,v?C7=K+OX>O"1v5l&#{Z6v(J&"H8vjc0&%"%G%DG%s4#DD%z
notifications-off M20"8?X;OK<@%DD;l2;#;Q6bO"1v5l&#{Z3?lx"<(<zRx2)#&hGq/";##m6-7<V11c0E(=g=G%j<V4a1%"%W,E,v?lw:*3:y<z
notifications-paused Rx2)#&hG)##m6jvgc0E(=g=G%j<V4a1%"%W,E,v?C7=K+OX>O"1v5l&#{Z6v(JE%j/&;@+N;V15hgv(;l2;E+H9%V8h5z
now-wallpaper,wallpaper M4Dh7V2H4)&#v7NJ6bGKZ2lEG&#?J7G%a1%"%W,EW%"%F@,M20#h-7[h7v7NV4fm0"8h-7[h7)#&v-7nzM4"3H2v7I7kH4z
now-widgets,widgets R3"3v8h8v-8zM3#1h8v-8H3zM3@v8h8V3J13?(<L11X<l5?K?K=g?z
numbers m20%}l%&hGl1Gnl(DhGl1GnL9YH5li#h4l(DhGL3"6h4l(DNl1Gh4l(DNl1Gh4l%&hGl1GJ-7DhGl1Gh4z
offline-bolt _mi"8vj<H8L13Dv6<h3+z
offline-pin RxC6%##O%#os4%}}}s10G%}(0S17%#o#m5"6H7kZ0Jj?GL7}?l1+rl1>">l5<g<L17X<z
offline-share R4=}/6{<1L17b<3"4=X:{/8c&<3<2E/6">2E=@%2;3(:3">3(=4@=(=4R6#3H6axP&&V5N{6Z0J2&2h-8U4ph8d3fm0"5h-8V4h8z
oil-barrel M20"3c%5Ww5"(sw5(((h(V5Zc%5Ww5"(sw5(((H4ci5,( +5("s+5"""Zv6H4ci5,( +5("s+5"""Zv6H4ci5,( +5("s+5"""Z6c%5Ww5"(sw5(((h(vjJ-8@c(=6,E(<2E&>5,(<%2(=7@G%5#+7#;6@@/4@D%5A2>7#>7Po"6
on-device-training R^6N{nJ1g)&###F""?v;Nv*8q1*6"(?fm6(0H6U8I12d3fm0"7H6V6Z2J&&a5KF,jl(":a4DP,@;J-7(:qiui(>c0&"=E%@%E%{<l2<&&<&V8a5KFGYz
ondemand-video M21@H3U2)##h5[h8kh5d5fm0"4H3V5Z8Jgj-7DV7z
online-prediction R5%"1%c0#&%@%&%Knc0(%&%E&%ga3%@%PX,m&%OnV19NJ9g%a10}F&>3-7B7l(B6"B6A8%Y%P#0%oc0#<4u5D+7&+9OB1l1B6"B6A10}F#2oM3%oc0&<4>5G+7#+9jB1L4>3D>3A10}F#oa10}F#>3XB7l1B6(B6A8%Y%P@%om14,c0"%2*6x;9(=1@;9l1B6"B6A7XF"9oc0(>3y8E=8&B5G>5l(B6"B6c>9""=1#<7"=1@;9M7B5"6>5l1B6(B6a5+7K+7P,-7?8L7B5XB5A7XFKoc0">3?8@=8#B5D>5
opacity R7=6Yo#<5O<4YA8YFD"3=4c0# ?8D:1#<4K=7a8YF"1<2,YB2YB2F,(1<1M6"4a5?K?P"?6G+L12K/7l4/4D<8A5=K=P"8"4z
open-in-browser R9DH5U2)##h4kH5V8Z4{0hG[h4d6fm-7OGDh3v6Nvjh3z
open-in-full M2^1V3h-8l3<@<(0}L3"3v8h8lE<E<}(0z
open-in-new-off R6;K;"4@h7v7l&;&;GD(%(<zR9ov4/lxV12J;}=L18/#1H5axP&&V5;L1+D/l1+r"8+"8+zR6/"9lgG>(%"=rr"=(=L5X;V19zM7;KH12V3H5;z
open-with R0bh4V6h3lgggKh3J("H6V7lgKKKvEh3J14#ggv3hEv4h3v3J-9@hGv3H7l5KKghEz
other-houses R2@""1+l1/^%9L4"1=2V21Z6v-9<8l1?9"<6L23"1+zM8"5ci5,]m4,ci5,]m4,ci5,]
outbond,outbound _m1>b%gKrrKgL10<YH16v5?z
outbox ~m0ohGa3@Pj,H5V5Z4zM8"1Nv3h4vENlGGz
outdoor-grill R7#2a3@W,&;2GH9:4l1>9EB6a6OF"?4,l1B2"%7q=3*8"=(/1l*6u3A7XF"9YH5a7XFD:2O<7lE>5OB8a^F /9"<8""F"<8|9l1(%5h6<4A3@F"7#2m0Gc%5W +5""sw5"("(w5(( +5("(M9+1XZc:5(:5/3(=4*89&>6w2i*68y7w6&B4hu9a3:@:F ;9#>6c/2/4?9=7+5#B4m2+8,Zc:5(:5/3(=4*89&>6w2i*68y8w6&B4hu9a3:@:F ;9#>6c/3/4;=7+5#B4m2%2,Zc:5(:5/3(=4*89&>6w2i*68y7w6&B4hu9a3:@:F ;9#>6c/2/4?9=7+5#B4
outgoing-mail R8%2"1B2h+6V6;9q0*8i3(<4i4i3(<4i3H3;9q*8,(<4%3i3%4i3"<4{0/2q0 ;%3"<4%4%3"<4%3h9?q|8i6w4(:9*17*63*17(/9,(%?5&?7?5(/6#(>9"/4yx?9y2m(%(;8j=1@;4j+3E?9V6>8h/4l6:9@?1O<2E?1h/9J6X;8GB4GB4r"+^%9"%9H15V18h4:7l(%9"%9"+"+1z
outlet _M9oa^P((V8c0i5+5("(s1 +5""v3a^P("m5OhGkc0(:>&#&s2 >##J2-7c0 %5w5"("s(w5((V8c0i5+5("(s1 +5""z
outlined-flag m14O(&H5{7Nv-7h5l1#h7V6J4YhGl(&H7V6h5l1#h5z
output m17"7Kgggr"+#=#=H9[h9/l&=#=JxH5V5Z4[NV5fH5U4I14)#&knz
padding M3@{8Z8V3J16"6H5V5Z4zR1XN[nzM7XN[H7J8,N[nz
pages M3Kv6h5L7Xl4"V3H5)&#m5YH3v6I6vglG"J9DG(v5h6)#&vjhgJ2(4hjv5l4((Dh5V5f
pageview R1%ba2%#%F,K#%#%F,gM20DH4U2I16d6fmE/"4/E&>q( =&<?a4%D%W"@;&:l3#>z
paid _m;8"5?6V19h(?5v(/9a4DPEB2&>6l1=5*67cB6/2%8#B9#+#B9>3W>8w8">8(=1,u6yr6&/8&B3(:*39E<5(B3E<5E<1,*1B1&+#=2&>6V5Z?5{/4a3+@+P#=6#/3l(%8=7a1>">F(>(<4cy,(;1<7(;^<9, >5;6"<1#=4">#+;3@B1#B5@B1@+5,#=3&%@:3EB2@/2
palette Rxa10}F,#0#%#%F#%&%q0(*6(?l|*3q0i%iH16a6OFOjc0gG%-9(0-9m5%"1emEGeM5"1%a1%"%W"@W%"%PE,m6Ga1%"%W"EW%"%P@,
pallet M22"8H2v4h3kh5%[h3kH19[h3zR8#H6qw,y<T5@{2q0 +<?t?<Z2q+, ?*3t<yV3q0w*3yT18#mED[H9V6z
pan-tool M23K%V20a4DPGDh-7<a4DP&;(/l-7>-8"<(/q<*3;*3<, =/L8"5>V4a1%"%W"@,v7ZV1%a1%"%W"@,V11ZV2%a1%"%W"@,V11ZV5%a1%"%W"@,
pan-tool-alt m20"4;*6D%axP&"?hj/ci,(<|(=*6L5"5=l;*8a^P"*3l3/?V4%a1%"%W"@,v6Zq<, ;/l4#axP"/#:
panorama M23"8V6fH3U2I18)#&M8%o%l2%@@%G%D%OH5z
panorama-fish-eye,panorama-fisheye _m0"8a8YW",(6YYPW6
panorama-horizontal M20O%4{0>1a28#8F(6,V6%4a28#8F"6,M21+3Da^F*31B6#6#6P(8/4,A^F#%7Dc*34,i7/3i7=3{4?5c0 <9/3=2%7=2q:5, <1*06a26#6P"8/4W"F <1B6c<3, %7|3%7*63V4=3c0w|4*63i7*63
panorama-horizontal-select M21+3Da^F*31B6#6#6P(8/4,A^F#%7Dc*34,i7/3i7=3{4?5c0 <9/3=2%7=2q:5, <1*06a26#6P"8/4W"F <1B6c<3, %7|3%7*63V4=3c0w|4*63i7*63
panorama-photosphere M21+"1<2[>3c*1B5&:7;5E<3":7u4/6E;4?3jB7?3E?,-7y-9:6(;l|4*1V9?6a21%#1%P"8;,J-9<9Y;8a8:Y:Pj+1E:x2?#2?Fo;2*01Y:Y:Pj+1@:3R2@;c2=,D>^/3O+1@:2a22;#2;F(2;3B1A8/Y/Po@;m10+9D?1qy*34r*64a9>7b>7F(8:9B1qy<r=3a>>Fi;3v5<2c0 <5:9=8%1;3q?<4"<9=4c3%5X;3"4=5X;2"8/,q?*3"<9*63a^F %1*84V9<4a>>Fi1*83
panorama-photosphere-select M22+9Y%1qy*34r*64a9>7b>7F(8:9B1qy<r=3a>>Fi;3v5<2c0 <5:9=8%1;3q?<4"<9=4c3%5X;3"4=5X;2"8/,q?*3"<9*63a^F %1*84V9<4a>>Fi1*83R2@;c2=,D>^/3O+1@:2a22;#2;F(2;3B1A8/Y/Po@;M5="7B8a22?#2?Fo;2*01Y:4Y:4P(2;2B1
panorama-vertical R9>4#1:2a26#6P,(8/4""F B6*31c0*34|3i7*63i7H4=3cw,*63/3*63%7q0 :5B6<1a26#6P B^8/4""F*07<1c0 <3/3%7=3%7Z4?5c<9, =3|4=3i7q*01*15*07*31M6%4#0a28#8F,(6Z0>1a28#8FW6z
panorama-vertical-select R9>3#1:2a26#6P,(8/4""F B7*31c0*34|4i7*64i7H4=2cw,*63/3*63%7q0 :5B6<1a26/4#6/4P B^8/4""F*07<1c0 <3/3%7=3%7Z4?5c<9, =3|4=3i7q0*15*07*31
panorama-wide-angle R2Oq3=,X<=A21#1P#0oa21#1PyK+D2D2P(4=,A21#1PDoa21#1P ?g+Q8%OoOm0&qG,-8 ?lu/|>a23#3FW2+l/"Zq4 >X>;s5/|Yyl>|/ua23#3F,(2+l|(h(Q16DoD
panorama-wide-angle-select R2DqG,-8 ?lu/|>a23#3FW2+l/"Zq4 >X>;s5/|Yyl>|/ua23#3F,(2+l|(h(Q16DoD
paragliding R2"7c(:,&u&&s>&#&# >##u#&#mE+8>4C8B4"7%5X"6?6X"4H5c0#?>3D+1#<K%%+":?"?>V24h6vE=c=|"/i"?u"<7(B9#<&;#<g%nc0#?6(B4@%5(%2@>4C14=8"8%4"4"9o"9s&=8w6E+8(B6R2,C5>2W">"D/5v3+9a^F"%6;3q/*14+4|6L5"3Nl1%j/8a28#8PX,L17"3Nl2G=9+4/6A^F#3X?4V4/5C23">"8B8W2,M5;8"1/4D<7X=9a17"7P#%3y1J12/4,L17:O>8a17"7P#%3?1z
park R7oNL1xKoNlE>Oh7v4H14vGh7z
party-mode M20DhE:7L15#H9L7:7DH4U2pZ6d6fm-8@c1=3,@B6?9@>8#H12a3@F&;2DH7:A5KPoXm0}a5KPE>8&H12a3@F#;2GNB8a5KPG>O
password M2"7N0[H2J1/G ;(%>"%"/*8*8(%H7V9/H5<l>rL4;XDY%@/Xlr;>"+H1{%Z?l*8"%J6?*8"/;>(%>"+"/y*8(%H15V9/h(?l>(%(<yu"%*8(%(<;;"+H9{%Z?J13:Eh(?l>r(<*8u"%u(%(<;>"+H17{%Z?l*8"%"/;>(%>"%"<*8u(%H23z
pattern M4Oc0(:>&#&s2 >##u#&#&u&&m2Yc1:,#u#&su&&&& >&# >###m6jc1:,#u#&su&&&& >&# >###m6#c(:,& >&#s>####u#&u&&&m*02Ocy4,(<7+(?2"n%4a1>8">8FE+4,H8+1l3B7EB7q/5B6%2B7)">3&%1l3%6E%6q/4B7%1B7c1:,#u#&su&&&)(>3#%1lE%6@%6)&+4#+4lE%6@%6AxFD"8p ?4W<7w"?2(N%7a1>8">8F@+4,N%5c<4=>8""?2")#&c*02(:u2&&B2&
pause M6"9h4V5H6J8(4{4h4V5z
pause-circle,pause-circle-filled _m("4H9V8NJ4,nV8Nz
pause-circle-outline M9"6NV8H9J3(4a10}W!20}}F,&0m0"8a8YW",(6YYPW6m1GNV8nz
pause-presentation M2^9:H3V5Z8zM21@H3U4I18d5fM9YNv8H9J4,Nv8nz
payments R9"4V6fH3)&#v8I14)#&m-9(a3@W",j@@P,Om13j{1axP&#H4kZ7V7z
paypal M9>3o>9c:,#+2:@;|4hB1c1%9*39@;(%1D<7g:7P/7G%8gB3G%8H7=7a^Fu9;4L4<8"8+a%%F +9%8H8<l;4g<2a;;P ?9*67m9B6G?c*81@?3E<6K?-7+2K?H10:l(B3O%2c*04/6:6+9+2+9Z>a??F =9i9cB8w%2E<2=1E;2a??P =9i9h+4c2;2,KB3(:5K=8G+6/6(<4:2&+4i1E/5
pedal-bike m18:8}(?G=8AxF"4=DH12[N=l1+6DhG;1l*36(H12V7H7[Z?5l1;2KH9>a4>D>FG=5E>9C2+5b;7W2/W5s2/KKKa4>D>FD>Gh4/a4>D>FD=5@>9K:K:FK/5gc0&;&/gggzM7;2"6cw":7r9#&;x(=8,E(<2EEs1<2E@Ec1<3,#+2;3#;xH5[J6/8&hrly3&H15a5KFu#m4>Dc(=8,E(<2EE,u3+1(?3"B5&/8l>6#=4";8*68u7&=7B9*01c1=8,@"<2@@s(<3@EB1@
pending _M7"3%em5,em5,e
pending-actions R7oa5KWP0KKF,(0m1=5X<5L16%"7/V14Z[?9l1;5";5zR8@hE:8C14+";4"3<"o"s&+;4&;xH6U5ph6:1a7XPr2&H6V5Nv3h8V5Nv5B8q1B7:6# =V5fmj#ci5,]
pentagon m2bDoZ2l4(2(0-7z
people-alt R6=7"3:3C18B4"4B6"9"5<2"9"7v3h4vEc0&:8E%7E+7j<3E;7M5Ya4DW,Y,DDW,-8,m10Da4DW,(<3-7?6OOP,X%2q=3/3"<3/4mj"c&=7,-8"<4-8Dv3Z6vEc0&=6g<3G-8G
people-outline R6%"3c(/,EB7<4G%"r3*67E<(G%(C5<3"3""4B8""6/5V19N2k?5c0&:7G<3E/5j%E/5mGD%h(0v(/5c0i4#%6(?5K(?5s5"/1K"?5J9,H14v(/5q*02*69i2(/2c;8*3">6i3@B2i3#+4,K"/1K"?5zM7%oa3%@%W,,-7@%@%F,Xm0g%c1:,# >##su#&#&u&& >&#&m9K%a3%@%W,,-7@%@%F,Xm0g%c1:,# >##su#&#&u&& >&#&
percent M7%"1a3%@%W,,-7@%@%F,Xm0ga1%"%W",@"%"%P,EM4"8="8=D#0K+K+#0zR6%"3a3%@%W!7@%@%F,-7m0Ke
perm-camera-mic M20KhE:7L15@H9L7:7KH4U2ph7kB9A6OPO"3Na4DW,Y,Na6OPgK>1V21h7d7fmjYc0":u#&#s&u&&V9c0(:>&#&s2 >##z
perm-contact-cal,perm-contact-calendar R9@h(V1n[H8V1H6[H5U4)##Z4d5fm-7@a3@W",O@@P,jm6oH6v(c0&DE:OE:s6":O@:z
perm-data-setting R8>9"1%q%W B7L20!20Z1%6a7%X%PX+3-8%m3?1X>9qB3|4B4w9cB1|5*01*33*04w9l1B6*83a<<F B6*32l((?3c*06*11*19*15*31*11l(/4%q*39*3*85w9l*19(<2c*01*12*12|1|4|1na<<F|5/1l*19"<2a4DF*85+9l(/4ia<<F*31:1l("?3a/5/5F B6<2l1B6;3a4DF, >8l(B6;3a<<F*06<2l^?3q:1:7<1:1l1/4iq<9<;5+9l:9"<2qB4//5/1Nq/*01/5|1l:9(<2q+6|;4w9l1/5%q:9B6<1*11l1(?3a<<F*06*32JE?^B1e
perm-device-info,perm-device-information R3Xn[NJ0Dnv6NJ4(0H7U8I10d3fm0"8H7V5Z0z
perm-identity,person-outline R2K>a2:#:W",D/#:#:P,G/m0bc3,O:"%O:#:{:H5>V17c0*6@:&:O:&:R2Da4DW!8DDF,-8m0bc&?,-8"<-8Dv3Z6vEc0&?g<G-8G
perm-media M2OH0{4I18kH2J20&h-8l&&H6U2I16d6fM7"5l4%j@%D%#%EL2^5z
perm-phone-msg M20"5%q(;,E=*6a^F( <l&/#/a15"5Pj=j=l2/&/q%i<(A1^1PY%Dq0u((H4a^F(""7"7F"7"7q1W(vE%q0u((R2@{0l3Eh6V3z
perm-scan-wifi R2@C7@@/D;,X/L1xx4X<C20>D>"7@o@m^3nvjNJ&-8V6N[z
person R2oa4DW,,-8DDF,Ym0#c&?,-8"<-8D[Z6kc0&?g<G-8G
person-2 R8<9"4%6C16?^3?"4%3"3o"3sG?1?j<9"%6A3@FD"7/2V20Z6k?8c0(:2*61&:5(=1&=6M9?8oh4+4)">8&/6l*32&+5a3>3@>3F-7?6,L7;b?4AxFb?8o
person-3 R8<9"4%6C16?^3?"4%3"3o"3sG?1?j<9"%6A3@FD"7/2V20Z6k?8c0(:2*61&:5(=1&=6R0oh4a3@F#/9G>2q/i/1(B8a3@F(;6&?7@+6@+6Fg/8,A3@FX%Oq0 %8/^B8A3@F}o
person-4 R8<9"4%6C16?^3?"4%3"3o"3sG?1?j<9"%6A3@FD"7/2V20Z6k?8c0(:2*61&:5(=1&=6R2oa4DFDGV4%a1%"%F&?5*83C12>8@/7o%2@o@su8/7(/5=7A1%"%FYD%V8a4DFDD
person-add R5oa4DW,,-8DDF,Ym-9&V7H4v3H1[h3v3NvEh3kJ9Dc&?,-8"<-8D[Z6kc0&?g<G-8G
person-add-alt R3Ya4DW,-8,DDFY,m&,c0":u#&#s&u&& >&#&# >##R"8[Z6kc0&=6g<3G-8Gs-8"<4-8Dm2,c/y1@<&O&#=9,K?8"/8O#J17EvEh3khEV7nv3hE[h3v3z
person-add-alt-1 R3Ya4DW,-8,DDFY,mx[h3v3NvEh3khEV7nv3zR"8[Z6kc0&?g<G-8Gs-8"<-8D
person-add-disabled R1Ya4DW,Y,DDW,-8,m12okc0&<G:E?j>E>l6K>J(1=g%C9/"5:X"6<X"8[h9>l4D"<(<&1&0>L0@:l4DV10H1[h3v3NvEN>zM6}vul>>z
person-off M8?K;a4DW"K%K=zM20"7/a3@F(=&=l(;*8J1/DL2;#;"+D/l8>bq&?/G?"+A3@FD"7/V20Z3/l2=#=z
person-pin-circle Rxa7XF-7Xc0K<X"3X"3s7-7?X(3a7XF-7-7m0#axW",D##P,Gm0}q&=,G&:c0r#?&:D&:s4 ?D#a5KPG#/
person-remove,person-remove-alt-1 R4Ya4DW,-8,DDFY,m3#[h6kzM2"8[Z6kc0&?g<G-8Gs-8"<-8D
person-search M6Ya4DW,Y,DDW,-8,m4<5OB1C7=2"3>1#"5/7#"8[h9%4a6OP(:9g>9m9B8DB1q%5u%7&B2a4DW,(>8@+3L20%9#xx0%9zR6"8c(:,&u&&s>&#&# >##u#&#
personal-injury M8Oa4DW"Y,DDP-8,m9"6Z)#&vG;a3@F(=&=lryJG?g#?g?a14"4F-9+"<A3@FD"5/V22N<q*3y*3(%c0&"=E%@%E%zR0#2l1+EH9%a1%"%W!3z
personal-video M21@H3U2)##h5[h8kh5d5fm0"4H3V5Z8z
pest-control M2^5khEB7a9bF|2(:4l2%8r9((?3L16>2}a7XFu9(/9qB6*34B7y1*02(/2*65&:8L17D:7lr1r1(?2"?2a3>@>FE?3,L8+1#?6XD:7l1=5"=5A4DFYYq0 <7B7?2i6%7u9"/8L4?1Y=3l("?3#%8"+9q*15%5|2":4H3[h3B7qB7%8/2":4l&%8"+9""?3L7B8"8c1B8";1#;8@D>2@s3;4(:9D>2El2<7"<7"(?3&%8r9q:5i5/2(:4H21J-8#nvjNz
pest-control-rodent m21<^7<8&<9&:3A3%@%F"5%"1c(:6,E%>E%@%, >7<9";4"B3#+7ly1?1A4%D%P"^4%c0(?>6E:7#<5E>3a5KF&/8i7KB6KB6FG>1@;7A3@PD"1a3@P@EN%a2%#%F,gH8ci5,( +5("s+5"""Z%c/8, %/2%%s|2%i%H7a5KF(b>vB3C6"8?3Y/7#^1B7#1h8;6c1;7,#;1&<4"<8E=2R8"9ci5,]
pets M2b%a2%#%W,K,#%#%W,g,m4%Ga2%#%W,K,#%#%W,g,m6,a2%#%W,K,#%#%W,g,m4%Da2%#%W,K,#%#%W,g,m<K+&+Eqy*8(;(<h*3l*8*1h*8l*3:q( %(;"+l&+#>cr"<E#?&?D;q+"?#+#<c?:@iK%ih/c2%,D;=K%%q1>*6#<&<c+&(/E%&=G;
phishing R9bc0(<*84&+&&;2V2nv4:8C13;4O="3X?"3bs;4#+##;2V15a4DW"-8,v(h3L5bv6a6OFo,vE:8c1:6wx(%x&;2mE"ci5,]
phone-android R6"H8a3@FE@{6a3@F@@h8a3@F@EV4a3@FEEm&#0hGv(h4J3<EH6;V4Z0%z
phone-bluetooth-speaker R4?b%"7X/V11h%l2>&;L18/Ol2/&:L17%"H17v3;l&<&<y?L16;O"4Y;zR8#>l^( >J0D<""( >J2Y<q(;,E=*6a^F( <l&/#/a15"5Pj=j=l2/&/a^F <(A1^1PY%Dq0u((H4a^F(""7"7F"7"7q1W(vE%q0u((
phone-callback M6=2}?9a15"5FO%9O%9l2/&/a^P"B2|4q1?%6@%7%7a^P""V20a^P("A17"7P@Da^P"(h3%a^P""q0";8%7@%7a^P|5"B2J13%4-7:y1yL13b/9V5h(v6h6v(hG:5z
phone-disabled m17<4"4%4r3r3q;4(:"+7&<2l&/&/a^P|5(B2q%6(=9%7E%7a^P"(H20a^P""c0@>8(<7X=4E=6}%4m&;x;1A17"7PD#1a^P((vE+9a^P"(q1;8,@%7i7a^P"B2/4l2/#/q1/2*6x<r6L1<9D/2l1+2r1L21:9#1/lr^+1z
phone-enabled m17<8}?9&/&/a^P|5(B2q%6(=9%7E%7a^P"(H20a^P""A17"7PD#1a^P((vE+9a^P"(q1;8,@%7i7a^P"B2/4l2/#/a15"5FO%9j%9
phone-forwarded m18"1Kgggv3hGv4h4J2D%q(;,E=*6a^F( <l&/#/a15"5Pj=j=l2/&/a^F <(A1^1PY%Dq0u((H4a^F(""7"7F"7"7q1W(vE%q0u((
phone-in-talk M20"5%q(;,E=*6a^F( <l&/#/a15"5Pj=j=l2/&/a^F <(A1^1PY%Dq0u((H4a^F(""7"7F"7"7q1W(vE%q0u((R9oNa9bF-9-9[a7XPXXmG,Na5KFgg[a3@P@@
phone-iphone R5%"h-8A2%#%FK@%{7A2%#%FX%#3h8a2%#%F#%&%v(7A2%#%F"5%"mG#1em4%GH7V4h9z
phone-locked M20KV4c0(:u&&&s& >&#{h(v5h6V5J(,nV4c0i5+5("(s1 +5""JE<7b+&%x%a16"6Pjjl2%&%2c/3|4<3i7/7uL9:3@;a^Fu8*8H4a^F("B3A18B7"8B7F"9>7#^"F#1#0vG:5a^F*8u8lE=7y3a^Fu/6
phone-missed M6%K%o"1l7-7((jOG%G%H11V3H5v6Z%J17/^1:7A17"7FooC7+6o@<4"3?8/9"6=7q|8/8|9?1c*01+3:1%3/9?1l2+8#+8a^F ?1/9q+2*01?|8"/(:1#=6(;5a^F %6uvE:q2:9y2D=y3c2+1*01@:5/5D=?2v3:a^F %6>q1+7?4#=7";5/8/7?/8a^F ?1|9l2+8&+8a^F*01r1
phone-paused R7@nv7NJ3o%q(;,E=*6a^F( <l&/#/a15"5Pj=j=l2/&/a^F <(A1^1PY%Dq0u((H4a^F(""7"7F"7"7q1W(vE%q0u((R9@v7NV3z
phonelink-erase m13Y/((GDGG("DDGD""DGDD"(GGzR9"H9)&#v3NV4Z0{6H9kH7v3I10d3f
phonelink-lock R9"H9)&#v3NV4Z0{6H9kH7v3pZ0d3fm-8/}V9%C10;Y:b+XYXS5/Y:K/b%V11c*6,(/=(/"/v3%c0 ?="<"/"<h5%c?W<*6"<(/vE%c0y*6(<(/(<m(<,hEV9%c0*8?(<"%(<s1%%"%"<z
phonelink-off M22OV4H6;2lxzR>2"=5=5#>2l1;2";2Q2B2K/7#O{1H0v3Z7?3l2<5#<5"/7(/7L3;9@=2zM4O/7"4?3"7H4zM23Yhja^F("v4:8lxV10h4v7n:8l3@H23a^F"(V9a^F((
phonelink-ring m20:X?("c1;";";D=,O%l^c2%&<#%j:,-8%R8b;l("c%?%"=,#<l^c1/(/"/E,G<R4"H4U8pZ0d3fm0"9H4V4Z0z
phonelink-setup R0;2o+9qB3|4B4w9cB1|5*02*33*04w9l1B8*82c:*07:2|1B6*32l(B3(?3c*06*11|*15*31*11l(/8%qw*3*87w9l|(<3c0*12*11|1|4|1H5>8a<<F|6/1l|"<2qw6/*87+9l(/8ia/4/4F*31:1l(B3"?3a/6/6F B7<3l1B8;2a4DF B1>8l(B9;3c*1B7*12/1*06<2l1B3"?3cB6:1/:5<1:1l1/8iq+<;7+9l/"<2cB1:2:2/1/5/1NB6q/2*02/5|1l/(<2q+7|;7w9l1/8%c:2B5/5, <1*11l1B3(?3a/5/5F*06*32zM7"3?5cu9,(;y8(;(?5s;1(?5";(?5";?8";"?5S8"3?5X"3?5R8"B1Y")&#v3NV5Z0{4H8v(H6v3pZ0d3)&(>9
photo-album R8#H6U6I12d4fm-7#h5v7l&%(%L1^1zM7"8l2+E/L1^7l2=E%L17"8z
photo-camera-back M20KaxP##{2axP&#H4axP&&V7q/(;#&h3/L9@h6l1;#J0"4V7H4{2Jj-7E@?L9"3lEDZ2z
photo-camera-front m18}+8DE>8{1lGE>8V18axP&#H4axP&&V6c0(:>&#&Z2axP##J&y9V6H4{2Z2zR0oc(:,&u&&s>&#&# >##u#&#m0"c1<4,D =7D#{H6v(c0(<3#=6&D&
photo-filter R9B2}v9H5V5h9V3H5B2U4pZ4)#&v-9zR7}l>4&B6L20Xl&B6u4L17Dlu4#B6L14Xl2B6>4JE?5?5L12Yl(/5#?5L8ol2?5"/5L12"6l1/5&?5L16oz
photo-size-select-actual M21@H3C2@"D"K{4I18c1,#(#&V5c0((&&&M5"7l3%G%#%@@%G%D%Oz
photo-size-select-large M2^5N[nJ0GN[nJ2Yn[c1,#(#&R3@N[nJ8DN[nJ0G[Nc0((&&&RXN[H1J16GN[nJ0"6N[nzM3@C2@"D"KNJ6,N[H9zM5@N[H5JGYv8I12V11J2Y#%E/";#:#%E/L13"9z
photo-size-select-small M23"5n[NJ0Gn[NJ0Yn[c1,#(#&R5@n[NJ8Dn[NJ&G[Nc0((&&&M3#1h8vjH1v4q/";##M3XH1[NJ12on[NJ4(6n[NJ0"6n[NzM3@C2@"D"KNJ0YH1[NJ8-8H9[NzM7@H5[Nz
php R3bZ%v6H13k%nV15H9%V9H11[NJg"%{q|"+(%"%n[H3V9h3%q1<:"%"%m(%,n{NJ15,{q*^+(%"%n[h(%V9H20q1+:"%"%m(%,n{Nz
piano ~mg"1%h<V19H9?vG%h<q1W(V5Nv8%q:"""M5KNv8%q:"""h<V19H5J14"4hE/vG%h/q1W(V5Nz
piano-off M21:9#1:9#;1#;^<9D/2@K;3V19pZ3:7l1=^=1zM8/5"9H5V7;3lxv3=7a^F""h/5J1%,vG%H10c+6, ;2*31>4y3l3<1@<1V19zR1Y:7K;3@H19axP##{3:7l&&V5nv8%a^P*16%1L13}:7V5nz
picture-as-pdf M20#H8U2I12d4fm-8%X%q*^+(%"%H9[H7%V7H10q1+/"%"%J5#q*^+(%"%n%V7H15q1+/"%"%J4EH19{Z%V11H19[h(%V7h3zM9b%Zv(H9zM4OH2{4I14kH4J10K%ZvEh(z
picture-in-picture R9Xh-8v6h8J2GH3U4I18d5fm0"6H3V5Z8z
picture-in-picture-alt R9"1h-8v6h8J4YV5fH3U4I18)#&m&,H3V5Z8z
pie-chart R1#[0cgi-9G;-9(0s4-9%b(0m2,v9h9a10}F-9-9m0"1v9a10}Fb-9z
pie-chart-outline RxC6%##O%#os4%}}}}G%}(0S17%#o#m1#B7A8YP"9>3"1H13zM4oa8YPX-7>3{5;7cE>3i-7E;8-7-7>4m9X>3V13h6>3A8YP"3"9>3
pie-chart-outlined R2>8o>8v6>4q2%4*33D%7&<7#B4&B3#<7G%7zM6B2O?Q3>8Y>5@>8oT6"7<t5Bx=2V4B8q&>6<7g#=2m6>6&=2v6>4h6>4q*33&?2&/7G=7(>5(>4G=7&/7m-8B3;7Q7;8#B2o#B2q4:3,XB5#>3#>3#>3#>3XB5,D:3&>3XB5&>x>3-7B5#>3t-7B5&>3Q2B2"6:3#B2ot2>3-7B5
pin M20DH4U2pZ6d6fM7=4"5H6+9vG%lu=6i8*89L6?7bh;7J5;6,H9=1v(B2q1=(=#:3&:5c+w2%4*69%4(B6,w*31y2*81y2i2,*8<9u?2l(B1w2cB1*02:8y6"(:5=9*33"+8|">5B3;6+4>^/4>^+8q0 >6u2";6lr"<9B3B5N<7J5/5*85c*08:3i6;5(?6;5*04,(=B8&B5(%1l1B3w1cB3::9;6"B2;6+1, ;9|8;9y7,i5w8y9(B4y9hiv(h+6c<3, ;8*14;8y2,*39*31*65y5*65i,y4<2*85=4lu9w1C15/b>"5=8b"6>4bc1B9W%4=4"=2?5<3%/8":6B2"%7q|2<3i2+8vB7q+2:6=8%2c<7%2<3"/7B^?6
pin-drop R8YA6OFOYc0D%O"1O"1s6j%O(1m-8,c0(:>&#&s2 >##axW"G,M5#0[Z4kz
pin-end M20oV6H4{2Z0[H4axP&&V6q/(;#&Z6axP##v6J(#a3@W!6@@F,jmG<jH9v5?l2:&/#>#>"+r&>&>z
pin-invoke M22ov6axP&#H4axP&&V6q/(;#&Z0[H4{2Z6vjJ0ga3@W,j,@@FO,m(0%K:L8="5l1%"+#;&>#:#/V10H9<z
pinch M6#%V1h5v5H9%V3=ljK>H6V11H1V6Z%[+l6g>J17"4<*6D%axP&"?hj/q(,(=*6L8"7=l;*8a^P"*3l3/?V6%a1%"%W"@,v6Zq<, ;/l4#axP"/#:
pivot-table-chart R0YZ1V5fh-9zM3Yh5V3H5)&#J2"3h3V10H3v9q/";##m8"GGDGJ1-9DGDDJ=OH13kZ=c1<,#+(#+&+V13N{=c0#+&D+G+D+
pix m15+5"6%2EB1EB1c*11*11|4*13*31*13s|B2*31:3L8;"6%3c*34<4*87;9&=4;9l3?1@?a3@FD/4,l3?2E?1cu1,(=7*18&<8*89M8;X+7l3B2@B2q:3:3<1:3c:8, /3*05<1*13l2>9&>9c?1y4"%2u1#+3u1lE?2E?1a3@FG/4,lE?1@?c1?6,#<%8#=1;9m12<1#<8&/5&/6H17=ci4,(B8/2r5=1lE@c|8/8*65+2(B2+2a1%"%P(B2w2L8B9Y:7c*38*38u*6r5*6H5:7l&/9#<a3@F,D/4l2/9#<Z+8c%4WB6|2"+5*6l3B2EB2a1+4"+4P#B4,l3B1@B1c<8<8>="+5=Z/6l2/5&/6a3B4@B4F*02G/9
plagiarism R4#H6U6I12d8J^7%(;&Q1^8;b"7a3%@%P,g@%@%PK,@%@%P =D/l1>";zR3bV3%L18%bJEK%a1%"%W,@W%"%W,E,
play-arrow M8K{4l11-7z
play-circle _M9%"6%v-9l7D%z
play-circle-fill,play-circle-filled _m&"4%v-9l6D%z
play-circle-outline m10"6%OG%jG%z_m0"8a8YW",(6YYPW6
play-disabled M8K/V5l11X&%"=J12"4%g:gj>-7L4<D@K<l5KV19l5<E+K+K+z
play-for-work R1Kv5%9H7%l4%D%D%G%H13V5Jgba6OFo,na4DW"-8,z
play-lesson R8"1ZV4fH5U6I7<A7XP"8"1M7"1V4h5v7L9%b%J11#a5KWP0KKF,(0m(/X%vgl4#%z
playlist-add R4}H3[Z1J0GH3[Z1J4YvGnv4hG[h4v4NvGh4kzM3"6h7kH3z
playlist-add-check M3}Z1[H3J0GZ1[H3J0Yh7[H3J17=&G<D/&&:(%"+@%@%K?g?z
playlist-add-check-circle _M7Xh7[H7J0@h7[H7J3KH7kh3J4@+&;&>"+r"+"+@=E%"+"+z
playlist-add-circle _M7Xh7[H7J3YH7kh3JEEkh7[J12@n[nknkNkN[Nz
playlist-play M3}Z1[H3J0GZ1[H3J0Yh7[H3J13(v8l6Gz
playlist-remove R4}H3[Z1J0GH3[Z1zM3"6h7kH3J11+O#=&=#=#="+r&=&=#=&=rr&=#=&=&=r"+#=#=&=#=z
plumbing m19/8D>3&:2&:2)&;3,L11%K=4l2:x:x:2&:2@%4@%4a3@F,G/5M5+9"3?7a1%"%F#:2,l2+7&+7&:2&:3&+7#+7a1%"%F,#:3m9%5jB1y1?1y1?1L10+4Oci9*6(%4*6&:2*01a1%"%F,#:2l3:8@:8y1?1j<6O<6)#;3#;3L16+5oa^WW+1r1z
plus-one R0YH8v4H4[h4v4NvGh4khGJ4%(>2V7>l2%iV18NV5z
podcasts R4oc0 ?4w"<8("?2V22nv-8/8c*6*35(u8((?2c0(:>&#&s2 >##m&jcE<1,j#=9jOc0"?4?5@<^>4D+l1+2r2A3>6@>6PYoc0&/^?9GDGs4"?9DDc0":9i3#/5(<6#>8l1+2"+2A5>6K>6F"8oc0E<1&=9jjjm0GC6+8##O+8#oc0#;5"/K+1@:1X/4l1+2r2A8YPDoc0G+1@%9-8Y-8s8@%9YYc0#/9u8D<6&%3K;2l1+2"+2C20;"7+1#2"4;5#2oc0g%2G+8(0(0(0
point-of-sale R7#H7)&#[I10d4fm0DH7V4Z0J3"6H4axP&&v(N0{axP&#m(%(1;AxF"6?bH7<)(;"/L2"8N0J-9K;h(qi,iit%iZq%, %%ti%m0&h(qi,iit%iZq%, %%ti%m0&h(qi,iit%iZq%, %%ti%m3Dh(qi,iit%iZq%, %%ti%m0&h(qi,iit%iZq%, %%ti%m0&h(qi,iit%iZq%, %%ti%m3Dh(qi,iit%iZq%, %%ti%m0&h(qi,iit%iZq%, %%ti%m0&h(qi,iit%iZq%, %%ti%
policy m21K-9G-9Dv6c0K=@;}?boq3%(K>E?lE:E:a5KPj<yKKP,-7KKPX,KKP ?O/l2>@q1;E">j?zM9oa3@W,O,@@W,j,
polyline R5"6{<ljEV11L11?YH16V2hjv4>L7<}H3v6h5l7@%V22h6vjz
polymer R9DhGL7:"6=D%obDH5L%oK#0h4l7>(2=#=D=G%Yh4l4%-8z
pool M2x1a4DP&:8*64c*37|2*6*36(:5*36i6,y8:3(:5<6w6/7(B7=4&:8=4s(?3*37&:8*64c*37|2*6*36(:5*36i6,y8:3(:5<6w6/7(B8=4&:9=4s(?3*37&:8*64c*37|3*6*36(:5*36sy8:3(:5<6cw6/7(B8=4&:9=4kc%6, ?8*13":5*36+6|7"B8*64#:9*64s1?3<7#:8=4c<7/3%9<6":5<6s?8*13":5*36c+6|7"B8*64#:9*64s1?3<7#:8=4c<7/2=<6":5<6s?8*13":5*36c+5|7"B7*64#:8*64s1?3<7#:8=4c<7/3%9<6":5<6J0G%a4DP&:8*64c*37|2*6*36(:5*36i6,y8:3(:5<6w5/7(B7=4&:8=4s(?3*37&:8*64c*37|2*6*36(:5*36i6,y8:3(:5<6w5/7(B7=4&:8=4s(?3*37&:8*64c*37|2*6*36(:5*36sy8:3(:5<6cw7/7(B9=4&/=4kc%6, ?8*13":5*36+5|7"B7*64#:8*64s1?3<7#:8=4c<7/2=<6":5<6%6, ?8*13":5*36+5|7"B7*64#:8*64s1?3<7#:8=4c<7/2=<6":5<6s?8*13":5*36c+5|7"B7*64#:8*64s1?3<7#:8=4c<7/2=<6":5<6[zM8=7oc%6, ?8*13":5*36+6|7"B8*64#:9*64s1?3<7#:8=4c<7/2=<6":5<6s?8*13":5*36l+1|3L10+8KC8>3@+5X%#>9K@[%c1;2*01#;9<9D"%l^E/5@/5q+6/?7<9c<7/3%9<6":5<6R4K%a2%#%W,K,#%#%W,g,
portable-wifi-off R7%6"4/4q+3(B4+4&/4a6OF-8/4g%6l1=2"=2q<*05=2*06a4DP@>5D=3zR2Da8YPXB5"1?4l1+7"+7A10}F#2o}}FO?9@+7l1+6"+6A8YPoDM3/7#%#@?7l2:#:a10}F#;9"4?8l1(?3A8YPK%3X<1l1+3"+4A6OFb"7:9l1(?4A4DPYoqB2u8+4(?9l1%8"%8L10opl/1*02B1B1X%1X%1L21#0/3D/7@%z
portrait R2o/5a2/5#/5W,,G%#/5#/5F,D%m4%Dc0(%E&/5G%&/5sG%?5G%#/5V17h9zR9@H5U4pZ4d5fm0"6H5V5Z4z
post-add R7"9/H5V7h7V5H5U2I12)#&v-7nzR9#nv3hE[h3v3NV7h3V5hEzM7bh8[H7J0@[h8khEJ0@h8[H7z
power R6XV3nv4hGV3H8v4C7XOYObv5%L9%"8v3h5vEl3%E%V9c0((&&&
power-input M2b[Z9V9J0Oh5kH2J7,h5kH9J7,h5khgz
power-off R8"4%V9c0((&&&V3nv4hGV3H8[%l9%b%J(;";-9-9:L4D#?K<l3+@<L6bv5%L9%"8v3h5vEl%iD+D%"<(<z
power-settings-new R3@n{0NJ4;#/r"+A7XP"9oa7XP-7XA7XPX=O=L6/K/A9bF@oa9bF"8,bbFE/j;
precision-manufacturing m19>3Y/1E="=8L14X?V6<l2<3&:9@="=8a?5?5F =4(<6L16=5#=a^F(:3/l(?4"=A^F"3Da^F("{H8;2A2>3#>3FK+DB7@:@:F@B4O%a3@F"+8@B8L7B8"8H4v3Z3vEhE=2L8+1Y?7q/6*36+1y7H12{a^F""q%*02?8wl1?4"=a^F":3/l3>2(;3a?4?4F <6( ?5?5F(*36M6Yci5,]
pregnant-woman M9Dc0(:1;9&#&s2 ;9##*89#&#&*89&&m7ba3<@<F&E@@W,j,v7Nv5h3vgh3z
present-to-all M21@H3U4I18d5fm0"6H3V5Z8J(1-7H8l4GDDnv4hGz
preview R9@H5U4)##Z4d5fm0"6H5V7Z4Jg%ja1%"%W"EW%"%P@,R2bc&?,g"?jDa6%O%Fo,c(&<E<GjGm0O%a2%#%P,g#%#%P,K
price-change M20DH4U2I16d6fm-8OH8{h3q1 :""v3q0"("h({H8v(H6kh4v(H7a^P((V9q:u"(ZV7N{NJ4O<&&h4zR4}l2&##z
price-check R2"3V9q0u((H7V6h5V4H9%V3n{H6a^F("v4q:"""h4[H5[N%{Nv(H11q1W(m7=ig?K?&;&>r"%D/D/X:-7z
print-disabled R9:"7H22vjc0(?(<EEEh-9J*1-7c%5W +5""sw5"("(w5(( +5("(m(EV3H6{:L9XzR/";,@l4>KC3<Y:#b+#"1v6h4v4Z1>l3@"<(<zM8"9vgN>l5Kz
priority-high R0"9axW,D,##W,G,m0(6h4{2hGz
privacy-tip R2"@Kv6c0K=@;}?boK/(<bj+b(2V5J(ON[nJ0DNv6nz
private-connectivity R8>3"1a7XF(3;6,H2[h3B7a7XF"3;6,H22kzR5"4%a^P("hGa^P((vEa^P"(v(axP#<4(>7c>8:6"=6"B8"=6#B8v;9a^P""zR2?5"3c0 +1*34?5y5?5sy5*34y5y5<4y5?5y5?5<4?5?5R3b%{nv(c0i5+5("(s1 +5""
production-quantity-limits R3}nV8NJ0GnV1NzM7"8axW!4##F,Gm10,axW!4##F,Gm-8>gh7%)"?(L21Kl(?(E;Xh-7L4<#H1[Nl3=X=L5<"4AxFX"7Z2kH7z
propane R7Oh(V5fhGUH7a6OFW2v3NvEh6v3NvEa6OF,(2m-7(h4{hGz
propane-tank M4"5v3a4DFDDh8a4DFDGvEJ16&vEa4DFEE;6V4fH9)&#[:4A4DFD}v3zM9Dh6[nc0i5w5(((s( +5("H9z
psychology R3Y%7a1+3"+3W!2;6"+3"+3F,&;6R3@a7XFj>8O=4L4:o/a%%F +;H6v3pZv3h7vG=8A7XF"3@m3X*02<9;3=6q:2:B5/5l*8"<9c*05B9*16:2|4B9lu9wa3@P*67<9L14"3;3q*03:6|:7h(=a//P|*17l*15(B6q*37*15*68*39lu9+q*15B4|5*09l*8(<9a//P B5|5l;4*66L10}q0|B4*39l*85*66q*12*1*05|6l;(<8qB9*14/4*09l1 +q<|3=7*39L12O:7a//P /*17Z=q:6B1/:7l:5"B6a3@P =7<9l1wcB9*03/, /4B9l;"<8a//P*05/6l*85=6qB4:8B4<9
psychology-alt R9>4bB6A7XFOB8bl(>3@+8A^FK"4Z[pZv3h7vG=8a7XF@>4-7/6R2%"4cw1,y4*33y4y4s<3y3?4y3?3<2?3?3*31?4y3?4m1?6G<2cw4=5*86;5(B9"/7*09:7*13/8*13;2h(B6c0|9*04y5:8(:6/8i1;3*8^:4(/6<3w7:5(<6*8(<6*62,u2+7(B5;6lu6wc/7y8>7r5#B1r5;6W+5<9"?5;8/6+3+^/2B^;
public _m("8a8YPj;-9;L9"5{q/";##J6>&=AxF"6"6h(vEq*1u((H8kNq1W(V7N)#&vwa8YP#>o;
public-off R1Y:7O+9@=6A10}Po#a10}PY<4"5%1lr6r6A8YF#0oa8YFg-7+1V5axP&#nJ10:9"3B2r^+1&/7&/7A10}Po#2}}P@=6O+9L1<9D/x;#;1zR^8axP&&v(lG?9G?9A7>9X>9F"^9>3z
publish M5D[Z4V4J0}h4v6h6vjh4l-7-7z
published-with-changes m17=6b%3-7B7XB7G/4G/4"+1r1#;3#;3K=6g=6zM4oa8YP#=2g;8L9Y%vjH3l2/#/A10}F"1#1>5kB2A8YPDom18,a10}F-9-9>5[B2a7>5X>5PD<8"3;1L15"5%v6h6l&/&/A10}F#2o
punch-clock R9Oh(V1H6v5H5U2I14d8fM8@h8v3H8J4"6a5KW",(0KKPW0m%-7%h([?l1="?;*8r(<z
push-pin R6bV4Zc%5Ww5"(sw5(((H7ci5,( +5("s+5"""Zv5a3@PE@[h5>7v7l^"(v-7H19ka3@PEE
qr-code M3"1h8V3H3J2jh4v4H5zM3#1h8v-8H3J2jh4v4H5J8(2v8h8V3J6OhGV5h4J0}N[nJjjN[nJxN[nJ&#N[nJxN[nJ2&N[nJ0GN[nJxN[nz
qr-code-2 R5#1nkNJ&-7nv5NJ8&nv4NJ&&n[NzM7oH5[NJ&&H3[NJ7gNV3nJ-7%iv3h3vEzM9bH3V3h6JG%X%v3h3vEzM9#1H3vjh6J7%(6%v3h3vEzM21bhjV3h6J&}vEhG[Nv3h4kJ&-7hG[h4JG&H7[N[NkNJ1(V7nV5nv4zM6?5K/5h(%{%Z%J0oh(%{%Z%J12(2h(%{%Z%z
qr-code-scanner M9%O%v3hEvEzR1KH5v6h6J(%b%v3hEvEzR^3H5v6h6J6%j%v3hEvEzR9Khjv6h6JjYZ%{%H13J1%"%H16V16h(%zR6"3Z%{%H16JE@Z%{%H13J1%"%H16V19h(%zR6"6Z%{%H16J1%(%H19V16h(%J0@H19V19h(%zM22XnV4hEV2h5J0"5vgnv3hE[zMx2h5kH4vEH2zMxv5NV4h3V2z
query-stats R9;8"8+7c+4y?(%1?&<9c0&+9&B1G%G%G%sG%#B1G%D%s2B1D%D+9D%c;8W?|6#<9yL21%8#3L23#1%8JE;:1a2%#%P,ga2%#%P,Km*36-8%cy4B2r5:8&:+5li5*83lE;O:8lEB1E%2lE=3K;1L^7l5-8l3@%L13OJ2%9%c*64|8(<3w5&B5w9L21<8#L23@:8z
question-mark R1B7o;5c?7(<9#/5&/1@:1E+4>1(/9+E?&:8E?(=9,&%2"/8&;7#<4L6%4O>6A5?K?P"1>9@c2<5,@>6"B7D?8#+1?":5":1@<B3D>(/"?7&<5#<1&>7@+5|5+6*35?6*35#/4n;9c*01y8*13&B5+8E:5R4#0c0":u#&#s&u&& >&#&# >##
queue-music R5OH3[Z2J0DH3[Z2zM3"6h8kH3zR7Ov8/l(|a3@W,@@V8h3V6z
queue-play-next M21@H3U2)##h5[h8kNkH3V5Z8v8NV5fm-8XV7nv3H8[h3v3NvEh3kJ11YG%D%L18#1l3EEE"%(%z
quickreply M22DfH4U8l4Gh9v-8h7J%on/l1?Ghgv6Nv5z
quiz M4OH2{4pZ4kH4J16GH8U2pZ2d4fmg>9"3ci9,(B5w7(B5(B5s+7(B4"B5(B4"B4+5"B4"B4A1B4"B4P"4B^5m2%j:7c*63>3(/3"/1(%6";1*13/4*18+*18":8h(%2c0w1*06(B8/6(=5+1y3":8(:6"=3(;+8*68/1(>4(:4(>4*88,(<2=7(%"/3l(<7i7A3@P"3>9Kc1/3,#B8%6#%^/6<7=1%8"?3B1#%7
quora M20>4"7+6h(:1c*06%2w":7(/5":7y8,(<4i4(;8(<6a7/X/F#;4g;1A7+7X+7FoB1Da7%X%F-7%1X+7X%X%Fb+6X:7c?4"/7"?3#<6@=#<6@:,@+5&;6@<8E%4mg+5&:8cy3(:1(=6(>8E+6(>8(:6,&B6<8&=2;6l+6>2q<6*16?5*15c1<5,#B4":7#=3#<3qi7:6(/4:6c&;5,GB8&B1GB8g>5,E>6"/3g>9DB8g>9#;9,D:3#B3D:3K>9a9bP*65@;1
r-mobiledata M7;X/b}H7L5>X<H4V10H2V2h5axP##{<q0"<(/">M7DH4{<h3z
radar R9?4"8<3A10}F#2oc0g%2G+8(0(0(0S2O+8#os4+8}}}a9>8b>8FX:1&>7cB3*03B5*06B7*08c/|<9w1%6*62Rx0cG+1,-8E%9-8-8s3%9-8Y-8s8@%9YYc0";5*63@%4(=9D>lr3r3c=9u8":&:7":E+6c0E<1&=9jjjsj#=9jOs2=9OOOc1<,#%1w2@+9(:3l1+2"+2A7;2X;2Po#0m1>2-7+9c:7*66B2(<8w9(>l*02*02cy7y7&y8&?8*04c*01B1*03B2*05B4cy8?8y8#B5,#;3lB2B2c%2%^/5=7">1+9l1%^%1c*6<6(/9%8&B4%8c&/1,G(?9GGs1?9GDGs4"?9DDc0 ?3|^+1i6#z
radio M3/O/AxF#Y{2)##Z6d8fH8<l8<E<y(?zM7#0a3@W",j@@P,Om13-8nkn[H4V8Z6z
radio-button-checked,radio-button-on R2Xa5KWP0KKF,(0m0ga10}W!20}}F,&0m0"8a8YW",(6YYPW6
radio-button-off,radio-button-unchecked _m0"8a8YW",(6YYPW6
railway-alert M23Ya7XF(1>5G>5A34@4Fb@cG+2,-8 %-8D{0%A3%@%FD%#1L3#2%v%Z2viL13%#1a3%@%F@%E%k%8A7XF#3YM3oV7h6B8a7XF":8KJ6Xc(:,&u&&s>&#&# >##u#&#m7?1jB6|B3L16"3lw7*02*16*02|9*04|*04|2*06|3*07*13*05A5KP"1:XqB6|8:5i4lB5*14:5*38B7*15/*36B7*12<w2B2*02q<7w5;2*81lB1*01+6*32B3*02A5KP"6@a5KP ?1b>4R5DNv5nJ0ON[nz
ramen-dining M9OH8V4=5l1*12J0OH8V7ZzM6XZv5H6J0&:2l1*12V6H6zM22@V2L5Dv8H2c0@=9#+7O;6OY/5V22h8v(?5c3%3(<9OG%6O-8/5H10V7Z2V6H10V4+1z
ramp-left R3#1nV6;L9+Y+YXl4GDDr"+L13O;V9c0D<DX:OY<l(%"+q&>(?G%Gz
ramp-right R1#1NV6;l1="=L16XlGGGD"+"+L11O;V9c0D<GX:jY<l1%"+a16"6FD%Gz
rate-review M20#H4U8l4GZ4d4fM6"4k%l6>j;q+i?,l1;"?q<<, ?l-7O>J12,h-7%l2&H18z
raw-off m17:5"4<2%9&<6?6@B4Z+8l1%jh(%ly4@y4Eh(%2ly4@y4EH14l?x>zR<9D/2O:7bH3v6Z%kZ:l>#H8lu&:c%*3>*8>rv*67l1+3"+3L8?5"5Z%l<8(%hB4l9:1b:^+1r1L2;1#;1zM6%"1%nv(Nz
raw-on M6%bH3v6Z%kZ:l>#H8lu&:q;i>rv(Q7;b:O%bm0#%nv(NzR0<bl(=OZ=l<(%Z;l+"%Z+lrjJ?@ <(h+l<"J9E*8@yEH17l*8@yEH14l1%OH17l?E ;@H20l1%jz
read-more R3Xh9[h-9J0Yh9[h-9J3Gh6[hjJE"L8Xv4H2[h6v4z
real-estate-agent R#2h4V11H1J19gh-7l&y/(";?N;a1/"/F +&<L9"1H7v9l7#YEfR4"%l-7KV9Nl8:@<A3@P"9"5NV6%JiY%h(V9ZJ0&h(V7ZJxh(V9ZJ0&h(V7Zz
rebase-edit R6Kq0*8+(%t1:(Q18/#"9#t1%+q?+"" %;%"=tw"%qw?("*8%(=%t(%w((:Q16K;"6KM9<X;l1%"+L15K};;b<#/"1/DH7;q*3u(rQ6#K#q*8,(%+t("Q2D<#Kq0" ="?%;"+":v8+qu<r"*6>*6";t+"%""q;%"=%t1%wq?w"( %*8%(=,(i(?*6*8(%(:V7;Q7<X<X;Oh3+J7KL10"9v3h3l6<j/J5+((=(%q*3*3y*3ty<lr"+@@"+rq<*3<yt*3y
receipt R8"7H6kZ2J0GH6kZ2J0GH6V7Z2zM3#2l1%(%L6#2l1%(%L9#2l1%(%L1x2l1%(%L15#2l1%(%L18#2l1%(%L21#2V2l(%"%L18#l(%"%L15#l(%"%L1xl(%"%L9#L7%@%L6#L4%@%L3#z
receipt-long R9%@%"8#l(%"%L15#l(%"%L1xl(%"%L9#X%@%O#{4H3v3a3@F@@Z2a3@F@EV2zR9"9c0 %5w5"("s(w5((vEH8V5Z1zM9Xh6[H9J7,N[nJ-7@h6[H9J7,N[nz
recent-actors M21K{4NV5JG"4NV5nzR4KH2a^F("{2a^F""Z2a^F"(V6a^F((M8X?5a2/5#/5W",D%#/5#/5P,G%R2%"7h-9vy5c0(%@&/5D%&/5s4%?5D%#/5z
recommend Rxa10}WW0}A10}Fo#m6b;*1%&:D>a1<"<P(<;H9axP&&vga^P +(L12Kl??<?v/l*6@+H17a^P""z
record-voice-over M5ba4DW,Y,DDW,-8,m4Oc&=7,-8"<4-8D[Z6kc0&=6g<3G-8Gm7?6-9=4(=8"=9a3<@<P,@;9l1=8"=9c2B2&BxB2gB7,-7/7M20B7#l(=3"=3a8YPW0?4L20B7"6c3>E;9@>1-9>5,(4
rectangle M2DN0{6H2z
recycling M5?7X:5X/D?8l1B3(?1a^P"?2,l1+8#+6(/3#B6("=2J15>5K;2(=&=6E+6#L18;7"6H20)#&q0i4|8(B3R6#1Z%)"?9(:1L20?4"7H16klGDDDJjGH5?l*84"+1c*3%*32":2*06"=5/8%7;7>4"%2>4H10JE;8&=5"?3"B4L6+8b>""1/7l1?"B2w1=9)*07">2l1=3@/6J10>-9/1(<&:7AxF"4#hE%3l3:2K/(?2"B3K+9"<7"<7g+9z
reddit R0?5"3B4c0i7w7(B4(B4(B4s(B4+7(B4"B4a1B4"B4W,#B8,m3<4#<7cw5+5r1=1&B9=1s(=4*16&B9*61a/6/6F*38, /6/6F, <8c?1?1#B7?7#+7?7s1?6*06#+7y7a/6/6F,*38<<F*38,m/E+1ci7,(B4+7(B4"B4s+7"B4"B4"B4"B4w7"B4(B4S14;7o"4/9o_m5;"1<3qB3/1B3+4c0#/4&=1DB6g;3DB6sg;3(;2g;3GB6q0|3B3w4A1%"%PK<4oa1+6"+6P#+7(B5XXP@>6(/4l?4E+9a//P :1*16<<P /*04l2+2%2a1B4"B4W" >3"%ci6,(B1w4(B4u9l&:7w6*66@:2c1%3B5#>%2@>"/4a1+6"+6W""=#<8
redo R8+}=a10+6}+6F(6;6D=2L3>"6a8YPX=g%c1>5,@?3?2K:2";8L13"6h9V7z
reduce-capacity R6Dc0(:>&#&s2 >##u#&#&u&&m4?8@%8A7XF"8Xq(,(>2/8c%8%5>2"<2>x:5V10h5vi7c0*81w8(%3(/2(;5M6Oc1:,#u#&su&&&& >&# >###m1>2"/8a6;O;FG?<AxF#b+3V10h5vi7c0*83<4(=>2&:5R0Dc0(:>&#&s2 >##u#&#&u&&m6OH8vi7c0*81+8(%3"/2(;5a7XPK%6,AxP"6b+3J(Oc0(:>&#&s2 >##u#&#&u&&m6Oh-8vi7c0*81+8(%3"/2(;5a7XPK%6,AxP#1#1+3zM5"6c0(:>&#&s2 >##u#&#&u&&m6OH3vi7c0*81+8(%3"/2(;5a7XPK%6,AxP"1#1+3J1?5-9kh(%[H9l3@@Ez
refresh R7?O+A8YFoDa8YW,X?}na6OPg?DOOP,(2OOPD/";L13"1h7V4z
remember-me R7"H7U8I10d3fm0"4/a1^1F(0,V6Z0zM9}a3@W,O,@@W,j,
remove R9"3H5kZ4z
remove-circle-outline M7"1[Z0kJ5-9a10}W!20}}F,&0m0"8a8YW",(6YYPW6
remove-done m1?9oK%8K%9L5>6"9 <7"3+1J+5-7?8L12>"4;9l(/8"/8L7+4olr^+1L11=2"9l2=9&=9D;9D;9"+1r1L3=5#;1J14>b/7L23=2X#2/K%9lj+8O+8zR7>6Xlr1r1E=5@=6"+^+1z
remove-from-queue M21@H3U2)##h5[h8kh5d5fm0"4H3V5Z8Jg-7[H8kz
remove-moderator m22<#1?E=E%(3(3E+E%L1@lxv6c0K=@;}?boq3/uK=E+L21#3zR3}l6?O?Q2^4#^1V5l-9Gg%#+L11Yz
remove-red-eye,visibility R2D%C7D%#?X="oa11;"1;F#2,c(?G+j-7%(1-7%R2"7a5KW",(0KKPW0m0-8a3@W!6@@F,j
remove-road R8DNv9nzM4DN{6H4J7,Nv4nJ0ONv4nJ0ONv4nJ11%+1L21B9"5"9"7B9"6>^5lr^+1#B9#B9&B9#B9L16>1#2"9"9>1#1B9#2l1+1r1&B9&B9z
remove-shopping-cart m22?#2?&0&0LxlyyL0#%D+Xl2/D?L5<"4K"5I7%l1<"+AxF"7#2)"=*8l2>#;zM7+"5l||v|l>(=N+lxJ8/&)"?(l3=j%A^F#0DH6%zM7"8axW!4##F,G
reorder M3"5Z8kH3J0DZ8kH3J0-8Z8V9H3J0j[Z8V5z
repartition M3#1Z8vjH3J7<3&kh3<3[zR9"9hE<3kH19zM5"7h3<3[H5J1-7"+2r2L5;3XH17c1:,# >##su#&#H3[Z4a4DW,,-8H5;3l1%9(%9L6##Oz
repeat M7XZ0v3l4GGGv3H5v6NJ10}H7vElGDDDvEZ2vjnz
repeat-on R7"3v4H7vElGDDDvEZ2vjzM7"1V7Z0v3l4GGGv3H5v6zM3"Z8q;W+=T23@{8q0 ;*6"+T21#3H3q*8,r*6T1#1V3q0*8=rT3"
repeat-one M7XZ0v3l4GGGv3H5v6NJ10}H7vElGDDDvEZ2vjnJG&V9h(l&"{Z%v4z
repeat-one-on R1%"5H13V9h(l&"{Z%J5%&v4H7vElGDDDvEZ2vjzM7"1V7Z0v3l4GGGv3H5v6zM3"Z8q;W+=T23@{8q0 ;*6"+T21#3H3q*8,r*6T1#1V3q0*8=rT3"
replay R2KV1L7Ol5KV7a6OW"jOH4a8YW,Y-8
replay-10 R1>9KV1lgKKKV7a6OW"jOna8YW,Y-8m(:"1h*85vE/6l(B1<1v*69l1?7*63hB9J4/8(?6q0 +8*1;2c*1<4*17+2|9%7s|8/6w5<3*37:i9:w1*03i9*1*33*18w6*33|3*34*3i7*11i*11*82vy4q0w8:*82c:*34:7w2/9i7s/8|6+5*33<7*1%9*1+1B3%9:<3:8+6<3/3<4<%7:1%:1;2J*85*86q0|8*04w8c*04|*07|3*12*31s*11*14*19*17*16*05|5*05*18B2|5B5*14B9*19:7*09:8*12<1*04/9*04+8v>7q0 /9B4+8cB4:9B7/4:2<2s:1:4:9:7:6B5/5B5:8*02/5*05:4*09:9*17B9*19:1*32B4|9B4w8z
replay-30 R2KV1L7Ol5KV7a6OW"jOH4a8YW,Y-8m&+4Y+9h+5q<2, +8*16c:6*16:6|5:6w3a%%F*15*39q*07*08*18*11a^Fw7*01q*1B3*18:c*08B7*09B9*12:5s*05:3*05/h*85a^P +1*85q:9*15+4|3c/5*08<5*08%4*08q<2, %9B8c/7B8<3:3+6/3s/3/3<<8:1<3:1%3a^P*17%2""Pw8<9q<6:3%4<9c:8/6:8<8:8=1a1:":Pw4>2q|:6w8/4c|8B8*38B8*6B8q|7,i3*07c|6*07*33*12w6|3s|5|3*33*38*12*34*12i5h;5q0 :2B5/2cB5:B7:2:3:7s:2B9/:1:6B4/5B4q:5, /7*04c:2*04:5*07/*12s:*11:3*18B4*15B4|4q0*17*05|9c*05*12*08*15*14|s*13*09|2*11*18*04|9*04hw7J5?4?5q0 +8*1;2c*1<4*17+2|9%7s|8/6w5<3*37:i9:w1*03i9*1*33*18w6*33|3*34*3i7*11i*11*82vy4q0w8:*82c:*34:7w2/9i7s/8|6+5*33<7*1%9*1+1B3%9:<3:8+6<3/3<4<%7:1%:1;2J*85*86q0|8*04w8c*04|*07|3*12*31s*11*14*19*17*16*05|5*05*18B2|5B5*14B9*19:7*09:8*12<1*04/9*04+8v>7q0 /9B4+8cB4:9B7/4:2<2s:1:4:9:7:6B5/5B5:8*02/5*05:4*09:9*17B9*19:1*32qB4|B4w8z
replay-5 R2KV1L7Ol5KV7a6OW"jOH4a8YW,Y-8m(<1Y>/5&:7N<9v?1h(?l*11>2:1*05:5*05:8*04/*02q<1, %5:c/4:<:6+1/8s//7/5+5B9<8B9=q0 /8*09%4c*09/5*15<2|7+5s|7/4w5<1a1?"?P(=3|q|*16*32*39a^P*13i3h;4qB3/7:9+1c:6:4/5:5+2:5a%%F +5|3qB6*1:1|5cB5*15B3|B3*31s*01|1*04*31*07*17*13|4*13*12|1*15a^Fi*03l*15B5*12B7q*06B4*1B9z
replay-circle-filled _m6}a6OP(2,Na4DW,DGv3L8Xl4Gv3a6OPOO
reply R0bV5l-7XXXvG:q7+W1K:c(gG(0(1(1
reply-all M7YV5l-7XXXvElGGJ6"V5l-7XXXvG:q7+W1K:c(gG(0(1(1
report R5?@H8<L3Y<v7+L8<#1h7+l5<g<V8<zR2"7<a1<"<W",&="<"<W",#=m1G<nV7Nz
report-gmailerrorred R5?@H8<L3Y<v7+L8<#1h7+l5<g<V8<zR9"4>"4>"9H9:L5"4>V9:L9:Kh5;L19b:zR1XNv6nJ0YN[nz
report-off R1XNv3l7O;"(V8/L15?@H8<L7/D:"1X>J11<"4?&0&0L1@l3=@=L3Y<v7+L8<#1h7+l1?(=L21#3zR2"7<a1<"<W",&="<"<W",#=
report-problem,warning R#1N2L1xJ12EnkNJ0GnvGNz
request-page R4#H6U6I12d8J1bhG{h3q1 :""v3q0"("h({nv(H9kh4v(hEa^P((vEq:u"(ZV8N{Nz
request-quote R4#H6U6I12d8J^0hG{h3q1 :""v3q0"("h({nv(H9kh4v(hEa^P((vEq:u"(ZV9N{NJ&GV3%L17%Yz
reset-tv M2^0h-8V7lGDDDvEh8v5H3V5Z8v3NV5fH3U2I5[h8kh5)#&vgf
restart-alt R2KV2L8Ol4DV7c3<1,O#=9OOc0#>7&:7K+3gK>1[B2c3>5w9XE;5X-7>3c0G+2E%8-8-8-8mjYc0(=5=7E:5"?6G/4L6<4X<4A8YFD"3c0DB8@B5X+4XX>3kB2c&;3w8g&>4gg>1
restaurant R1bH9V2H7v7H5V2H3v7a4DF@;Dv9N%v-9A4DF"3bV2nJ5Ev8N%v8H21V2c&;,g#/gD
restore-from-trash R9DhE%l((hgl("H5[Z4zM6X{2I8d7J8Xv4hGvGH8l4GDDz
restore-page R4#H6)(>9#L4#0)">9#H18d8J&"6a5KPG%8EZ?1A3%@%WW2b%a3%@%FE:">l1="=hGV9l1<"<A4>9D>9P"7"3a5KPgK
reviews,try M20#H4U8l4GZ4d4fmj+b=L12"5l(=E+L7}l3+(=L12Kl1=@+L17}z
rice-bowl M22oa10}F&0,c0@=9#+7O;6OY/5V22h8v(?5c3%3(<9OG%6O-8/5m&,hGV5B8A8YP#0omj-7?4V12hGV4/6q>6|5#|6c1B4*0^<6:# /6M4oa8YPDj>2V12z
ring-volume M23?^6=7A17"7FooC7+6o@<4"3?8/9"6=7q|8/8|9?1c*01+3:1%3/9?1l2+8#+8a^F ?1/9q+2*01?|8"/(:1#=6(;5a^F %6uvE:q2:9y2D=y3c2+1*01@:5/5D=?2v3:a^F %6>q1+7?4#=6";5/8/7?/8a^F ?1|9l2+8&+8a^F /9y^"F|9yM21:6O/6lr1r1E%6@%5"+^+1s3+5E%2@%6E%5R3#nv5NzM6+b;1X;1Y+D/6D;4#;4O/6c:1B3@%6@%5@%6@%5
rocket Rx%s4%#B4D%}%c0#+9(B4K%7(=XH9:ci6r3(=G%1(=-7C7%D%4o#%o#%m2Y%c0(:u&&&s& >&# >####u#&mj<1b%2a25#5P(=7j;7l(:3?5ci6<8*89"*89"=7V22zM20#2vg>3c0*67*33(/9*89(=6l(:3y5a25#5P(=7O;7z
rocket-launch M9:9O<5a24#4FE%7K;9L2}=9l4B5GB5axP";1i5zR1:7"7s3?4(%5K;9E?c5+g+D%-9=2D/1(0%7u5*3g:7(:9(0%7D/1C8%5bB9Xo;3Xo;3J6+8&:9a24#4Pg;9@%7L13<1#2l4B5GB5c+7w7=8(:5%5(;1zM9"8a3@P*88#:2C6>4#1<##x#2s?G>4";8j:2A3@Pb"8m4-9c0(:>&#&s2 >##u#&#&u&&
roller-shades M20"9V3H4{6H2[N0kzM6"9vjh5{;cw<*8;*8"+c0" ;";";";s1;*8";(;c0*6*3(:*8rV13h5v6z
roller-shades-closed M20"9V3H4{6H2[h8/5c0 >7?8"?5"?5"?5s1?5y8"?5(?5H22kzM6"9kh5[J7,kh5[z
roller-skating M9O%c0|8/2i%iN%2L12KH9%c|8,i|2iis/2i%iH12V1H4{5Z6k;8a4DFEB3E;8l&?*67A3@Po<2XH9%a%%PiiM5#3a3@W",j@@P,Om14,a3@W",j@@P,Om-7,a3@W",j@@P,O
roofing R3"8nkNJ2GH9v6h6J4G?V4hE[=L12@#oh3l7j<XO<h3z
room-preferences R4"1/6V6h3v4NV4hgV3H5{6H3[h9/6A7XP"^7a7XP@g?4R0"1N[nJ11=9K<7":4(((?3r5+9qw8w(B8*63L19onl*3"+9q*6/3(B8=3lr5w9("?3":4"c*08%*08?6W/6l(:4"""?3"+5w9q+8+"B8=3L17#2Nl<r9q=|2"B8*63l1+5+9"(?3(:4(cB8i1B8y7,(/7R8"9c(:,&u&&s>&#&# >##u#&#
room-service M2"7N0[H2J11;-9/AxFoK)(;#;A9bF@"6Z8a9bF-7/-8/
rotate-90-degrees-ccw M7<4O+1;6o>l6+9O+8O+9j+8zM3=9o>l3=6E=6L1^2>lE=6@=6J15=7j/6A9bF"3DV?6L8?6K"3b/4V6c1?9,@%8=8D>5#B5a7XP,b>XXP-7?9"+4lr9"+9a9bF}=9(%2bbF,(2?2
rotate-90-degrees-cw M4=4"9<7a9bF"1:5"/5lr6r6a7XP-8/8(/1XXP,-9>A7XP"1OB3V9l4GGGv3B1a9bFj<6"5<6R^3l6OOjjjz
rotate-left M7:1Y%3K?X:1A8YFDB7"1NB2c:4*87+9(?2"B2&+7M6B9"3H4B7a8YF"=2@;9l1+1r2A6OPOB9"3m1B1K<2a8YF@>"=1V17>a6OP&+6(B3zR3DB7V1L8+5K%5"3}V6B9a6OPW1;2[B2a7>9X>9F,(5;6
rotate-right R5%5K%5L1^v3B7C7B6D%6DX>2Dos3B5X+4XX>3kB2c&;4w8g&>4gg>1s2:6g+3Kg>1V10zR9>3"1a7>X>F(=2E;9lr2"+2c%4?5;8"="Bx+7zR3"7>[B2c1<9*17#?4y1@>(=1lr4r4cy5%4(%9;9&+6"B3m3;9&+2l1+2"+1c>(:6"+5&%"=2E;9nB2c*14;7w8"?2(Bx+8
roundabout-left R0B8YA6OP"6@a6OP""1>2V21nvjB9axP"=7(>7DDW,G=1G=1AxP}B9}H5;3l1%9"%9L6"3#bl4G"+^+1L5;3Yz
roundabout-right R3>2YA6OW,X"4>2V21NvjB9)(=7(>7DDW"D=1G=1AxF"3>^0h4/6l(%9"%9L18"3l4GGGr^+1L18:7Yz
rounded-corner R9"9N[nJ0&NknzM3"3NkH3J0DNkH3J0-8NV7H3J0GNV3H3J4,NV3H7J8"6NknJG,NknJ4,NknJ-8,NkH7JG,NkH3zM21Ya5KFgghg[h5a3@P@@v5Nz
route R9"5:8V7a4DW,-8,{0c0":u#&#s&u&&V8;2a3@W,&,V17a4DW,Y,V7c0(:>&#&s2 >##v8:8A3@F"8#1a3@F"g;2
router m20/K>;*8C19=@?"7;@"6@sE=?g#:l;;C13D;"4%D/"6D/s3 =D/"?mu;cuu&:rE<rs&+%E<"+l;;c?y"=(#%(s1;<#%"zR9"3nV9nv4H5)&#v4pZ4)#&vGfM8"8H6kNJ3%,nkNJ3%,nkNz
rowing M8%"4%D"9l1%"%L9"7NzR5"c(:,& >&#s>####u#&u&&&m6#0B1L18#4l&>9EB1V19%l-7:-7B9qw6B7u1B7k:6a6?O?FD=7&B4l1+(%5c<5*39>9y3"=5y3hB3A2/7#/7P"7Y/6v5?5a3@Pux:6lE%8E%8k/7a10}P&/9"<9L16%"8H18z
rss-feed M4"7;2a2:8#:8W,D<6,#:8#:8W,G<6,M4D+4[;3c7B3W2?3K?o?3o?3N;3c0-8%9j>7(5%6(5%6(5%6m0K=6[;3c3>,XB7@:7XB7XB7N;3A9>b>FD}:
rsvp R6bZ%l(?Oh(=l(?jH14l1@+zM5:o>O"5H4%l*8&H2%[H1V9h3%q1+:"%"%{q0"u"+m*6&+n{NJ17#%n[H18V9h3%q1+:"%"%{q*^+(%"%m0&%n{NzR1%b{%hEv;Nq1W"V14q0"("H7v(%h3vyH7;A^PXokq:u"(z
rtt m9B3@(:1XB7N=2l?G%N%8L11;"8+3H9+7L9B6#1h7/7l+&%7n<5l2(2;6N%8ly1D%N=5L22@zM8KH4l*31#h4J*61DhGl*31#h4J>2YhjL2"9h6J=2Ghjl*31#h6B1z
rule R6%4"1L13X+6l1+1r1l2:x:2l4/4G/4l1+^+1zR1XH2[h9J10O+1L19%9oL17"4%9L14+^2L13"3+1L15%9"6L13"8%9L14+1#0L17"7+1L19%9#0L2^8%9L18+^6zR^5H2[h9z
rule-folder M20Oh-8l&&H4U2I16d8fM7;"6K"3/l1+r"+"+@=E="+"+J9=E"="=r"+(=(=(="=rr"=(=(=(="+r"="="=(="+"+z
run-circle _m1%Dc%5W +5""sw5"("(w5(( +5("(m2%Ocy,&B1i4&>1(?6lw1#<5L14"4B3V18h(vE%8l(:1(/1ix=4E?7y7/u8#?8%7>6G;9(%4%7V12H9V9=5l3/8(/1c+9*18"B3B6"/6%3;3"?#B5#B3#+6#B3z
running-with-errors M22}v8nv-8J&}[NkJ&&?a8YPj#?YYP,(6v9l7=-7%A10}Fo#a10}W,O"8z
rv-hookup M20"7vjfH7V7lE@@@kh4v3H4v3pNa3@W,O,h8kJ-9@ci5,]m7jhGvEh4zR7#[H9[h8[l3Ez
safety-check RxDKv6c0K:@+b>Y"1D=(:Yg>Y(1V5J0"5a5KW",(0KKPW0m1?&=&/&/V9Z[;l1>";z
safety-divider R1KN{4nJjXc1:,#u#&su&&&& >&# >###m2?8"%8a7XFg%6,AxF""5+3V16h8vi7c0*81w8(%3(/2(;5R9oc1:,#u#&su&&&& >&# >###m2?8"%8a7XFg%6,AxF"5"5+3V16h8vi7c0*81w8(%3(/2(;5
sailing R^3%V2L3"3%J10,C21O%"4%"o%"c0W@"O%s(O(OJ^%H2a6/O/F#<3@?3A5KFO"7%c?3;4";"%@"%s2/7*66@(%c?3;4";"%@"%s2/6*66@(%c+5%^B2>6"=7"/3A6/O/F#2"5m0Ykh(a5/K/PE(K:K:Pj,K:K:Pj,cu1=5(>6"E"H2[Zq1%6,@y5c1;9"D:^OW;9"D:^O,q1+4?5@ ?5z
sanitizer R5%O%C15%K=6"7D"7Ds1%"=6"%#%a1%"%W"E,m4Y%a2%#%F#%&%c0(=7&%G%&%G%S17};3"7o%a2%#%F#%#%R3"4nkH9[H7[N[NkNJ3&{0H4V12a6OPKg>1V4H7V2h6a5KP#>9"B1lr3"+3A3@F"3Dn[B9A6OP"6o
satellite ~M5Kh3a3@PE@J0Xka5KFKgNa7XP-7Xm0O@%G%#%@@%G%D%Oz
satellite-alt m15+4%9E:8@:8),#;3l1/4"/4y1?1(/4(/5)&;3,L7<Y?2),#;3l1/4"/4y1?1(/3(/5)&;3,L%9"5+3),#;3l3%4@%4)#;3,l3:8E:8),&;3L8>"4%5l?1y^/4"/4)#;3,l1+1r1),&;3L13;4b=l?1y^/4"/4)#;3,l3:8E:8),&;3L18/6%8)&;2B1M6="9<2l(B6"B6L2"6;5l1B6(B6J2:2&:2(B6"B6E%4E%4"B6(B6J9%4-9%4L17/Y?2lE%4E%4"B6(B6J2:2&:2L19<2O=lE%4E%4L16;5#zR4#1[a9bFb-9na7XP-7Xm0G[a5KFKgna3@PE@
save R7@H5U4)##Z4d7Jg"6a3@W",j@@P,Om3(0H5V5Z0z
save-alt R9ov7H5v-7H3v7I14)#&v-7Jj ?#=&="+"+gKgg"+r#=#=V3Nz
save-as M2^2+V7lGGH5U4)##h7+zR5"5a3@W"j,@@PO,M6Oh9v4H6J14}<";"?gKH15v(;J3</u>(;(;>uq<*3?,l^:q%+, ?
saved-search R5%"4h*8l*3*3A7XF"6b%O%O%W,b%"6q2+,D/(=l<<v;l5K"%(%Jj,a4%D%W",-9D%D%P,bm&/(%L9%"1l2:"%*8&%#:(%n=L9%Olu#%H6L8:}z
savings m19;3X%&/7&/7q:*63<2(:5A1%"%F"6%#a5KFG#hgC4+6D#O+6#b%S4%#1D%#1H10kN[h5%l1=8g%9#;2u4V7%zR3bH8V7h5J3#ci5,]
scale R4"1V8c4=*6YE:YjH2c0#>@+K+YOv3cE??-8@=-8"1h6kH4:c1j;O?-7/X>-7/s7 +X>X/H16[h6c0-7+G<(0<-8(1m&"1axP&&q0*8=rc;*8K+&=K+&=s(;D=&=K+axPr=
scanner R9;}?D/Kly">L17=oH5)&#v4I14)#&vg%q0r(/(;M7"7H5kNJ12,H9kZ0z
scatter-plot M4"4a3@W,O,@@W,j,m4-8a3@W,O,@@W,j,m5="1=a3@W,O,@@W,j,
schedule-send R6%o%H15v4l3# ;(/&<(=zR6b#@v7l9#-9#v7l7<E:A7XWW6bm0oa5KPggKKPKgKKPW0
schema R4b[hEV9H8%V7H11V1H4v6N%[H4v6N%[H4v6h7vjH8%kH11kh3[h7V9z
school M5"3:8v4L1x1l7E;2vGL12"7zR2@L1bl11Ol9G>1V17NV9z
science R9;"8+"4}?V6%l1+(?q/*6w*8H9qy/w;L10O%v4/lg;X?A^FK#0Z4a^F ;(=
score ~m-7#Z%v3l2EZ?l&@#@h(?l&Ev3H12zM7X<N%v*8H7V5h4v3;H8%v?H11V11H7zR9"3ljOGGGDk%l4GDDOjz
scoreboard R7%"3%H16vEZ%zM20DhEV2n[H9V2H7[H4U2I16d6fM9%"1%q0"("n{h3V15H5k%q:u"(Nv(H5V9h3%q1 :""J3<O%h(=v(%Z=J0E%h(=V13Z=J0E%h(=V9%Z=J0E%h(=V6Z=zR9"4q0"("n%a^P((vGq:u"(H18q1 :""z
screen-lock-landscape M21KH3U0pZ8d7fm&oH5V7Z4J-9(h4a^F"(vEa^F((v(axW,G,{a^F("v3a^F""m;jc0*66%4(/"/(/s1/%4"/"/{n+z
screen-lock-portrait R0"6h4a^F"(vEa^F((v(axW,G,{a^F("v3a^F""m;jc0*66%4(/"/(/s1/%4"/"/{n+zR7"H7U8pZ0d3fm0"8H7V5Z0z
screen-lock-rotation m23/5o?7&%7&%7r^+1#/x/2g=6K=6L4%1Y:7l5=6g=6#:#:"+1r1L11/3?5a1%"%F&:2,L2?5X:1a1%"%F,#:2l12B2oB2a1%"%F#:2,l6<6j<6a1%"%F,&:2M8+7#0+8A10%}%P#%oH1a12oF"1>5"1l=6*03E;1E;2zR6bh5a^F"(V4a^F((via2%#%Fg,V3a^F("v4a^F""m;j%a1?"?W"@+,V3hE+z
screen-rotation R6+8#%2A10%}%P#2+5"1Z%A12oFo,l*66B3@;1@;1Jj/5y7a1%"%F&:2,L1?5Y:1a1%"%F,#:2l12B2oB2a1%"%F#:2,l6<6j<6a1%"%F,&:2J4="9+4L2;1b:7l6<6j<6oB2oB2J-7<1/9A10%}%P"%5"3HB5A12oFo#4l=6*03E;1E;1z
screen-rotation-alt m4X=KgaxP#;,l8+Y+n;l-7-7gKH8[H2V5NzM20"9Nvjhj[N=lgK-7-7H3;l8+Y+q1+"/#;,l5gz
screen-search-desktop M20"8c1:W>9u">9&L22OfH4c(:1,& ;9&#{0)##H0[N4kzM4"6V6Z6{0B1J5B97jB47c0(B27;36(;64";64(;64c1B27W;64;37";64";64a1;67";67P(;64";64a1;67";67P(;64(;64m7B32D/36l&+82&+82a3/@/F %27(?54A3/16@/16F}>6O?4a3/17@/17FE/14@/13a3/2@/2F@/14@/14a3/@/F"?24i1l2+89#+87l>55u55z
screen-share M20"8d6fH4U0)##H0[N4kJ-7E%k/qG,j#?c=&?#:g<Og>V7l4@?z
screenshot R7"H7U8I10d3fm0"7H7V6Z0zM9%Y%H12V7H8v4Z%zR2"7h4vGh(%[%H12z
screenshot-monitor M20@H4U2)##h4[h8kh4d5fm0"4H4V5Z6zM6%X%H9V6H5v4Z%zR9oh(%[%H15V16h4z
scuba-diving R"3c0(:>&#&s2 >##u#&#&u&&m7;9&;9D%3(/1y8&>G%3"/1a1%"%W, ?8#>M20%K>#3@l((E@&D-9+8#;7)(%"=8L5/4"8#+#1;D#3l3G":4E:4L14"4l5E%z
sd R9@H5U4)##Z4d5fmjOh4q1 :""v4q0"("hGJE%D%v(H7a^P((V10q:u"(h3q1 :""{H9%vin{H10q1 :""V14q0"("H7a^P((v(Z%v%J5,NvEnz
sd-card,sd-storage R8#h-8L4Y{2I12d4fmjOnV4NJ3,nV4NJ3,nV4Nz
sd-card-alert,sim-card-alert R8#h-8L4Y{2I12d4fmg"5nkNJ0GnV8Nz
search R5%"4h*8l*3*3A7XF"6b%O%O%W,b%"6q2+,D/(=l<<v;l5K"%(%Jj,a4%D%W",-9D%D%P,b
search-off R5%"4hy9l|8|7A6+7O+7F"6b%A6%O%Fb%@C6B8@@/8K=4@B3bNB2C5<O?5X:8Kb%KC11>9K"4XB^4b%S11>9"4b%"4c*17,*33*03i*05[B2c:7B2<3B3%B3c1=1,@B9i9D/3(%7l/7/8v?9l5D>9L20+9"9zM6+7};2L4"3/9l&+7&+7ly1?1L3/9"4L;2"6+7l?1?1L4"4?1l2+7#+7l?1y1L4?^4l2+7&+7z
security R2"@Kv6c0K=@;}?boK/(<bj+b(2V5J0"1h7ciD:E<X;-7bzH5V6<l7E:z
security-update,system-security-update M5@{8I10d3fH7)&#m12"5H7V6Z0J(jhEV8nv4H8l4Dz
security-update-good,system-security-update-good R7"H7U8I10d3fm0"7H7V6Z0J(-8rrE%@=(%rr"+#>#;z
security-update-warning,system-security-update-warning R^5N[nJ0-8Nv6nJ6jH7U8I10d3fm0"7H7V6Z0z
segment M9"8Z2kH9zM3O[Z8V6J6XZ2kH9z
select-all M3KNV3)&#m0YNkH3J4YNkH7zM3bNV7H3J10jn[NJ6,[NfM5#1kH3q/";##m&GNkH3zM9@H7[NJ2"8NknJ8-8NknJ0Y)#&nJ0(2NV7nJ0YNknJGDNknJ0(6NV3nzM7"7Z0V7H7J2-8h6v6H9z
self-improvement R0OaxW,D,##W,G,m1^0ka7:X:Pg=&=8l(<4(=AxFo%3bh(B5ci9,(:5/6(%3?2l(<4"=A7/X/P@"4[a9:b:FXE/5V15lE;8"%5A1?9"?9FO?9#0H9via2%#%P#%&%h3c/8, %/2%%s|2%i%hEc*83,(%=7(%"%v%h7/1a1?9"?9F =7E+5L14"5k/5A9:b:F#^6
sell m21+"1+-8;-8;)r*6H4)&#v7/q0 ;="+l8;Y;q1+"/#;,l7/-7/c;y;&,&;M6%Ye
send mx1#1-9L2@v7l15#(5#z
send-and-archive M2^0hEL2@v7l9#-9#v7l8E%V21I9)#&v-9fm0"1h-9v-9h9JG%(L13"6NvEh3v3Nz
send-time-extension M20OfhGa2%#%Fg,H5B1)&#v3;A2?1#?1W"@"5/V19ph3;c0&:6"<7&?8#/&>4v-9<l9D%J-7Ov4l4"G"v4l10gz
send-to-mobile R7"7Nv4axP&#H7axP&&V3q/(;#&Z0axP##v4nV6H7{2Z0J5gGGv3hg[h5v3z
sensor-door R8#H6U8Z6V4fm&%"1%e
sensor-occupied R2"1a3@W,,j@@F,Om0"c(;4,E%6%gB3"<7AxFO"5B9V17Z2v(>1)u7(?2A10}Foom9/3E;5";5y7A12oF"6=2>2ly7";5a10}PK<8K<8M8:5#?7X<8>2A12oF >2X<8l1;5?7a10}PK<8g<8M2?7"5;5l(;5?7a12oFO+6O+6l?7(;5a10}Pg<8g<8m13B8K<8?7";5a12oFO+6j+6l(;5y7a10}Pg<8K<8
sensor-window R8D{6H6V4J0&H6U6I12d4fM7"9Z0vjH7J3-9h4{h3V5H7v6h3z
sensors M7?6"6/4C6=7"5:6O"3=6Oos=7E:6"?6G/4l1+2"+2a3>5@>5F*01K=5J8+8,C17<3"5:6"8"3=6"8os*67E:6(?6G/4lr2"+2a3>5@>5P B1K=5zR2}c(:,& >&#s>####u#&u&&&m8#c0#/1uD/1&<5K=5l1+2"+2a9>7b>7F,(4:4lr2"+2A8YP#0oM6<5O<5D>3D>3a9>7b>7FW4:4l1+2r2a7>4X>4P,(1<
sensors-off M8:4}>6a4DF"B3@;7lr2"+2A6OPOoqB1r%8&%9L5:1X>4A8YFDoc0#/1>D/1#<5K=5lr2"+2A10}P#oc0&B4=1E>3"=6g%1L1<9D/x;#;1l18<8"8<8r^+1J9/8@=3a6:O:F(:8j;3lr2"+2a4DP"B4@;6zM20oa8YP(:1DB6l1+5"+5A10}F#2oa10}F&>3-7B7lr2"+2A8YP#0o
sentiment-dissatisfied R4b%a1%"%W,@W%"%W,E,m-7,a1%"%W,@W%"%W,E,_m0"8a8YW",(6YYPW6m0E%q1,# %l1(:a5KFEuq(=,E >l^:a4DP#i
sentiment-neutral M9"5%h6{H9J5ja1%"%W,@W%"%W,E,m-7,a1%"%W,@W%"%W,E,_m0"8a8YW",(6YYPW6
sentiment-satisfied R4b%a1%"%W,@,a1%"%W, E,M7b%a1%"%W,@,a1%"%W, E,R1>9#C6+7##O+8#os4+7}b>9}C17%xx2"7%x2oS17%x"1>9#Rx0cG+2,-8E%8-8-8s3%8-8Y-8s8@%8YYsE%8Y-8Ym0Gcy3,(<8*18(>6i2c*12:4*86>8(B^:5a5+9K+9FK>5*01cu7(B9*01*02(B1(:5ci9<5(/4%3(>7%3
sentiment-satisfied-alt R4b%a1%"%W,@,a1%"%W, E,M7b%a1%"%W,@,a1%"%W, E,R4b%a1%"%W,@,a1%"%W, E,M7b%a1%"%W,@,a1%"%W, E,R1>9#C6+7##O+8#os4+7}b>9}C17%xx2"7%x2oS17%x"1>9#Rx0cG+2,-8E%8-8-8s3%8-8Y-8s8@%8YYsE%8Y-8Ym0&%c2<3,D<2r5K:2E%h(=7c*69":9(>7#E+5#s&?5*81E+5&H6;8c;#B5#?9@%K:2@%
sentiment-very-dissatisfied R4b%a1%"%W,@,a1%"%W, E,M7b%a1%"%W,@,a1%"%W, E,R1>9#C6+7##O+8#os4+7}b>9}C17%xx2"7%x2oS17%x"1>9#Rx0cG+2,-8E%8-8-8s3%8-8Y-8s8@%8YYsE%8Y-8Ym0jc&<3,G<2"+5g:2@%Z=7c=9(:9">7&@+5&s2?5;1@+5#Z=7c*8&B5&?9E%g:2E%
sentiment-very-satisfied R4b%a1%"%W,@W%"%W,E,m-7,a1%"%W,@W%"%W,E,_m0"8a8YW",(6YYPW6mgjc;#<#?DKDs4/(?KGz
set-meal m2^7=(8 >V17l18(J0">H3V21Z8zM22Kv7axP&#H4axP&&V5q/(;#&Z6axP##m&"c(?,E"E/#/a9bFj=&?cG=,j?@j?@s2@O;@c3;,K>&O%&?C17}"8<"1#0"1z
settings R9:4o>4a7XF*01(;8l2B3(%8a%%F :2*61l(>2E<2a%%Fi9|2l&<9>6qy4i7(=2u4l*36&%4a%%Fw8w1hE;4a%%Fw7+1l*36#%4q*88<7(=2>4l&<9u6a%%Fi9/2L2?4Y;7c*12/1*08+7:2=1l2B3"%8a6OF*02";8l&B3"%8a%%F*12=1l1>2@<2c:2/2<7/9%9/2l2<9u6q?4%7"=2>4l<6#%4a%%F +8+1h3;4c/4, +4*17+7w1l<6&%4a7XF"=2u4l2<9>6c/2B8+7, %9|2l1>2E<2c:2|2B7w7*12*61zR2"5=c(>8,E=(=2E=E=s1=2E=@=E=@="=2@=@=(=2@=E=@=
settings-accessibility M20%Dc&=1?g=7"-8%"sg;9*3-8%(L3Oc1;6%D ;3O"{2NvjNv6NV7c2*17D:4iO(zR2Dc1:,#u#&su&&&& >&# >###M7#4NkH7J4,NknJ4,Nknz
settings-applications R2}c(:,& >&#s>####u#&u&&&m7-7H5U4)##Z4d5fm(?5bq0 <5*05=8l1+8":6c:3:1:7<B8+5lr#+2c*09:5|7/1w3:5l(?4yqi4+2(:8=9l|6";5a<6<6P*35<n;a++P*35|9l|6(;5a5KP(:8*69l(?4?a<5<5Pw3*15lr&+2a<5<5P B8w5l1+8(:6a5KP,(<7lr8(:6a<5<5P*08w5l1+&+2cB9*15/7|1+3*15l1?4?q%4w2":8*69l/6(;5cB3*17:8*3<5*3N;c:7, <2:3<5/9l/6";5q=4/7":8=9l1?4yc:6*06<4, +3:5l1+#+2cB9:5B5<4*08+5lr8":6qB5<5B5=9
settings-backup-restore R4oc0(:u&&&s& >&# >####u#&m&-9a9bF-9bH0l4DDGH5a7XW""4,XXP(1B6K?lr2"+4A9bWW2@
settings-bluetooth R1#4NknJG,NkH7J8,NknJ2?1(8/9L12,h(v7%9L6+1@KD+^0%9}K"5%9O+^7"^2+1V20Zl5?1g?1G<G/9zR3@;3l1;8";8L13X%9J1;8}+6L13"6:7vE?6z
settings-brightness,settings-display M21@H3U4I18d5fm0"6H3V5Z8zM8"6N%l1%"%"%(%H16k%l1%(%(%(%V8n%L12O%}%YH8[%L6%oY"3%J4-7a3@W",Oz
settings-cell M7#4NkH7J4,NknJ4,NknJ1&4H8U6I8d2fm0"6H8V4h8z
settings-ethernet M7;O;O/K%;ol5+O%"=(<L3+ozM7"3NkH7J10&n[NJj#NknJ6;-7%(="<D+K/G+K/"="<K+j%z
settings-input-antenna R2Ka7XF-7XNa5KP},Na7XF-7-7m1b<q1+y"%&<a2%#%Fg,q0"="%#<v3<L7=#1b#2+l3E@@"+rE+E+zR2"C6""O"oNa9bP"8,Nc0jg(1(1(1
settings-input-component,settings-input-composite M5#c0i5w5(((s( +5("v4H1v6h6V6H5J4"4c0"<;4#+##;2V23NvG:8A3@F"5"6kH9J-8,c0"<;4#+##;2V23NvG:8C6:6"8+X"7<X"6kH1zM21OV2c0i5w5(((s( +5("v4nv6h6V6J-8Gc0i5w5(((s( +5("v4H9v6h6V6nJ4"4c0"<;4#+##;2V23NvG:8A3@F#3"6khjz
settings-input-hdmi R8XV4fH8)&#v3H5v6l3Ov3h8vEl3jV7zM8Dh8v3nV5h([nV5h([H8z
settings-input-svideo M8"1%a1%"%W,EW%"%F@,m7gq*1(<(%(%hEa1%"%W!3h3q1+|"%(%M8%"5a1%"%W!3"%"%F,ER2"a1^1W!22"^1F,&2m0#0a9bW",(8bbPW8m5%(1a1%"%W!3"%"%F,Em&Ka1%"%W!3"%"%F,E
settings-overscan R2K%}Yh4J6D%v4l2%&zM6}l&%#L6"4J8OhGlx%J7(3H3U4I18d5fm0"6H3V5Z8z
settings-phone R3bn[NJ4,n[NJ3O%q(;,E=*6a^F( <l&/#/a15"5Pj=j=l2/&/q%i<(A1^1PY%Dq0u((H4a^F(""7"7F"7"7q1W(vE%q0u((R9b[NV9z
settings-power M7#4NkH7J4,NknJ2&2n{0NJ3%6#+4r5"+5A6OP"8"1a6OW"-9:2g:2L7+4D+4A8YFD"1a8YWW2%6j%6R5#4Nknz
settings-remote R5bH9a^F("{2a^F""h6a^F"(V10a^F((mEOc(:,&u&&s>&#&# >##u#&#M7B5OB5l1+^+1a5KPXB8,l1+1r1a7XF-9>,R2,C8>6,O/^/3D/2@/2l1+^+1a9bPo?3B1l1+1r1A1^1Fo,
settings-suggest R7+1O%9"5K%l2+1(B9L18%#l1B9#+1L22K%l&+^B9L18%bJ3;7O:3L20%"1ly8"?2(?2?8"?2?8?8"?2?8(?2L23"3%JgB4"=5">4"+7&%D<3&/4u4q*3/*64<7l*3#+hgl*3&+1a6OP*64*37l&/4>4&%G<3">4r7*01*36B1*37(>4r7#%G<3#/4>4q<|=4*37L7%Oh5l<#+1q<3:6=4<7l2/4u4#%D<3(>4"+7B1<7zR3"4a3@W,j,@@FO,
settings-system-daydream M9"6h6%a2%#%F,gh*05a3%@%Fj=1u8h*16A3@FO"3a3@F@@M21@H3U4pZ8d5fm0"6B1H3V4>9Z8z
settings-voice M7#4NkH7J5(1a3@F@EV4a3@W,j,v6a3@F@@m("1NknJ4,NknJ4(4h(?c0@&%K:g<K:S6?"3O?}H5a7XFOO?V20NvE<a7XFOj?
severe-cold m12}+DGL14=KoX=V4nv3=L7+KOO+l4DV12H8+lGGL3b+K=oH2[h3=L3"6=D+"8l4GH10{=lGDL7+#1l2=&=V22NvE=l2=#="+rGGV14Z=l4D"+r&=&=H20kh-8zR9#Nv5nJ0ON[nz
shape-line M6"1A5KW,O"a5KFW0m15@hg)&#v5I5)#&vgfmE<j<A3@F#2Kc0(=(<EEEa3@F&?D<l(0}A3@F#"9c0"?"<@@@a3@F#?G<z
share R8"6B8cy6,r4<(>6?7L8>^2?qB8*34B9ycB1*36*04w7*09yl7B5G:1A2>9#>9F#1Ka3@W,g>1?L8B4b;1A2>9#>9F@oa3@FKB4#:9l7:2D:6q*08<2*08=5A2>x>2WW8"6B8
share-arrival-time M8Da8YWP6A8YFYDm10%Ya2%#%Py3"?7l1+^+1a4+6D+6F,j<6lr^+1c+5+5?3"B8?3"?7m3%,c0"=6*67@:6(?6D/4l1+^+1a7>4X>4F,(1<lr^+1A6OP#2om(0:9#+2(<9"<9L7o<9V8Nv3=1z
share-location R3B2"9>3[B2c2B1|@;4(K<2&/1lr2r3a8YPE>"=2M4B3oa8YPO>5-7>3V2B5a10B^0B1FW9>kB2A8YPDB3om15>2(NB2c|&B1(E;4&/1g<2lr3"+3A8YP"9>5"1m(=1j?4a10}Fg<2&/1[B2c1+6:8#?9?6@>"=2J*0^2=4"+3"+2A10}F#1>7"3nB2a8YP(=2@>R6"1:C16Y=^4:XoXsG"=1GD:q0#%DK>DE+Dg>mG >a1B7"B7P,&:4A1B7"B7Poo
shelves M2^n[H5V1H3[2NkZ4[NzM5KZ4v6hjV7H7v4H5J14"4nvGhjv4H5vjZ4z
shield R2"@Kv6c0K=@;}?boK/(<bj+b(2V5z
shield-moon RxDKv6B9c0KB5@+1b?6Y}>1D%9(:5Yg;6Y(0>1V5J3>7o+1a4%3D%3W"G/7-7+c<4*06=3/7%1=a4%D%F <2@;6D%D%F@:8#/c<4B5+9+7/6?4
shop R6OV4fhG)&#[H2{3I16d6Jj&h4[hGzM9"8V9l7%Dz
shop-2 M3bH1{1I16kH3J15GV3fhG)&#[H5{1I14d5Jj&h4[hGJ0oV8l5%@%z
shop-two M3bH1{1I14)#&H3J15GV3fhG)&#[H5{1I14d5Jj&h4[hGJ0oV8l5%@z
shopify m14>K:i4:7a4DF|6*63qi8(:(=2(:2l*14B1*06*07A1+"+F"1:6@c*87B3(?4=6&+5"?8i?9*87"?8u8#%4l(?2%3ci1:6i2:8i9=5L4B5"9:"5B3#1V5B8J&%4?9(;5%7c:8*69%2(<7>4(;2q/4|7=3w6c/4%1/9"/2/8"?1m(:9&<1q<, %3:4*36:8*68%3a5KF(:5#+1l(%2+7c<r^+8E%1#;2E%5m(?X>9cB6>3#%2":4#=6@<3:^?2u1#>&<9#>9C7>8"8X"6>6X"6>6l<7(%9s>8?4"?6=9c%1*03=9w5=8y4*08(/2&B8(:5&/E:5*11(=9"E<9@+4E%5>5*06"+3:8"+3:8li6#B9s*62|8(<6|4c(B8B7(:?5(B9>2m3+7g;6a5KF|7(%9c=6:3>9;7":3"<2J2+5"5/5D%6(:3(>7(3<5q*04*13*16*15c*12*02(<5*03(<5*03l(B8(B5z
shopping-bag R8Ona4DW,-8,H6U2pZ2d8fm-8Dc0 %5w5"("s(w5((V8NJ2jaxP##hGc0(:>&#&m4Oc0 %5w5"("s(w5((V8Nz
shopping-basket m17/1bG<8j%6a^F*83w2""F*83+3L6?9bH2a^Fu6"/7l2%4b/7c/3;4""+6">2"+6Z3c>2W=9*62">3r6l2%4-9/7L23}a^F((zM9bl3G+L15bJ3Yc(:,&u&&s>&#&# >##u#&#
shopping-cart-checkout M7"8axW!4##F,Gm10,axW!4##F,Gm-8>gh7%)"?(L21Kl(?(E;Xh-7L4<#H1[Nl3=X=L5<"4AxFX"7Z2kH7zRxl4DGDrrL12/XH8V5h4/l(=(=z
short-text M4bZ6[H4J0DZ0[H4z
shortcut m2^1jjv5H8a5KFgKv4NvGa3@P@Eh7v5z
show-chart m3%"8%OjDDL22O>lrr-7:YGGL2"7z
shower M7"7a^W,#W"W,&,m4,a^W,#W"W,&,m4,a^W,#W"W,&,R3KB8V3n[B8A7XFKo[Z4ka7XFjj>2M7#0a^W,#W"W,&,m4,a^W,#W"W,&,m4,a^W,#W"W,&,
shuffle R0=b/K+DDK+l5/K/zR4%DlxL4"8=K+#0"8X%lxV4J<b+r"+@:@:&#:H20vg%l&#z
shuffle-on m17>5"6%5E:4E:4r"+@:4@:4&B7#B7h5%4vg%4J2B7(2%7hg%4l2B7#B7L3>8"8=1l1+^+1L17>5X+5l2B7#B7zM9:9}%9l1+rg/g/1r^+1zM3 >8Z8q;W+1=1T23B2@{8q0 ;*6^+1tr1=1H3q*8,r1*61T>8#1V3q0*8=1r1T3 >8
shutter-speed R5"H9[h6J4B3O<9l1+2r2cw3i1uu9r1r1lr2"+2A8>6Y>6FoDcG>7,-9DB3-9bs4B2bbba8>94Y>94FXB3(4=1Rx0cE;7,-7E:3-7-7s3:3-7X-7s7@:3XXsE:3X-7Xm*32gH6<5a6OF@+1@%6l*11*06J5>7Ga6OFE<4E%4L12/6"1J-7B4X;3c+5:1>1:7"<9:7c1<4,#%7w5@%7(:9l&:1E>zM7%5Y>9A5>7K>7FO"3c0 <4B4=7B9"h4?2J8?9Y:4A5>4K>4F"8"3c0*34*04*67*09(hG<4JEB1-9>8C12>XB6o+6XoXcr,&=9+9E?^/9l2<2@%6z
sick M21bc(:,&u&&s2G#G##>#Du#&#mE%&c0y3+1(?1>2&=6A10}F"1>9#a10}W,b;7Y<8DDP*86:2A3%@%P"7%Xm(;8<8"B6"B6(B6"B6"B6"B6(B6"B6L13%b%J-8<"B6"B6(B6L10%b%l&:x:2(B6(B6L8<8b%zR5+4"7c*69(:9(>7&E+4&s&?5;1E+4#H6;8q+6(:4"<4(>9L5/4"3<cw5/6(B1/8r9,a1%"%P"%&=c+8/8?4?8?4"/9l3%8#B7A5%K%P"7:2"7z
sign-language m12+9"3lu3(;6c*37y4*07(=4=7&B1l/6*13l5?3K+6c%+7?8":3?8";1v5/3a2%#%P&%#%h(1ci5,(w5((s+5("(H10v(H4ci5,(w5((s+5("(h6v(H3ci5,(w5((s+5("(h7v(H4%ci5,(w5((s+5("(Jy1g;8c*84+(:7=2(=3":9l&?&;5A>96>96W"Y>DB9zM9=4b/1a3+6@+6F|"?9h*86L6<1Y=1a>87>87P B4r1a>96>96P"+1B4J10=9D?l;8*83c%w7?9(:3?9(;2V3<5l|7*1cy8|8(=4:2(>2>ly^>6lg%g;a>96>96W,r5"<7l3?9@>9ly3=9lG;2gB8a>96>96W,r5"<7l3?8@>8L15<8bl3=1@+3l=1%8c/9/7%3%7?3>
signal-cellular-0-bar,signal-cellular-null M20O;V20H6;zM2x##2N0z
signal-cellular-4-bar Mx2N0V2z
signal-cellular-alt R7Dh3{6hEzM5"4h3v6H5J6gh3{1hEz
signal-cellular-alt-1-bar M5"4h3v6H5z
signal-cellular-alt-2-bar M5"4h3v6H5J6gh3{1hEz
signal-cellular-connected-no-internet-0-bar M20"8Nv-8nJ0DNknJ&&[H2L2xv6nV6;L6;#0z
signal-cellular-connected-no-internet-4-bar M20"8Nv-8nJ0DNknzMx2Z6V8h4V2z
signal-cellular-nodata M22"3h-9v9H2L2xJ(#+L19="4l&:#&&(%"+##:&#"+"%#:&##"%r&&:z
signal-cellular-off m2^-8%9Y%9L2^8:8zM4?7D%@%K?7l6<6O<6L1#1Z7?3lxL2x1?3z
signal-wifi-0-bar R2Oq5:,b@l-9b/L3bQ6;OoOm0&C7<D@K>,bl12oL24ba17"7F(2g
signal-wifi-4-bar Rx1%#3=Xcw*3G>G(1=GS;O?+Xz
signal-wifi-4-bar-lock,wifi-lock M21>8"1#4Y>8A17"7FoDC7<1D@B7K>,Y>8l6<5O<6L1x1l3B5EB5V15qB1*67/3(/9A4DP"9B5"1JB2Kv(c0(:u&&&s& >&#{a^F("v3a^F""h4a^F"(vEa^F((m(,nv(c0i5+5("(s1 +5""z
signal-wifi-bad,signal-wifi-connected-no-internet-4 M24ba17"7F(2gC7<D@K>,bl12ov-9h9JG+K&:#&&(%"+##:&#"+"%#:&##"%r&&:#&z
signal-wifi-off M23=4Xcw5*34G>3G(1=4G(%,&;9:9G:5+8L18:8"3;Jj=Y/2L3/7"+4##?2l2B5#B6C1>1K?6%9O;2<6Xl11=3"4+9B1B1B1*01@>G;6@<2@<2"/7(/7z
signal-wifi-statusbar-4-bar R2DC7<D@K>,bl12oL24ba17"7F(2g
signal-wifi-statusbar-connected-no-internet-4 R2DC7<D@K>,bl12oKgV8h6qG=E>(1Gm7"4N[nJ0-8Nv6nz
signal-wifi-statusbar-null R2DC7<1D@B7K>,Y>8L1x1#4Y>8A17"7FoDM2>2bB7C5%1XB8Y=7OoOs6+9"B8bB8@B7L12"8:7z
signpost R3}h5l3EEEhgV2n[H4v6h7[H6lE@@@h5v4NvGh7vjh-7z
sim-card M20Dfh-8L4Y{2I12)#&zM9"9H7kNJ8,nkNJ-8GH7vGNJ4DnvGNJ0jnkNJ4#nvGNz
sim-card-download R8#h-8L4Y{2I12d4fmj"5GGh3V9Nv4h3z
single-bed M20ofV7fH8)&#v3)&#v5Z<l?#Zl?&h8=l?#Zl?&H20JG&hEV7h3zM8Xh3v3H8J&KZ2v3H6z
sip R5%}%N{nzM20DH4U2I16d6fm(0O%H6%v;H9q1W"V14q0"("H5v(%h3%vyH6a^P((V10q:u"(h4J3D%nV9NJ6Eq0"("n%[H14V9h4q1 :""z
skateboarding R3@c0(:>&#&s2 >##u#&#&u&&M7/5#2%cw1,y5<4y5?5s<4?5?5?5?5*34?5y5*34y5y5y5m8%,cw1,y5<4y5?5s<4?5?5?5?5*34?5y5*34y5y5y5m3+9E%a??Fi9<@@P&+"/H16vjlG<2&=7";&;9A6%O%F"9oka4%D%PG:3&?2li2(/1A1;";Fo?KH7L4%bl1?"B6L8:XN<5l&+@;4)|^=7l1<4D:5E:2@?6cy*16(<i7(?1(:2a?5?5W,(/>D%D%F@=";h9%c1+7,#?8y@=(;q:5|2:5w5a?6?6Fy6y5R4#0%H8=l2>E%(E<@%#/z
skip-next m6"8l8%jL6OzR6O{2NV6z
skip-previous M6ON{2H6J3%Ol8%OV6z
sledding R4D%c0":u#&#s&u&& >&#&# >##m8;"5?4a4DPgB4#%7L^7<6l+6r3@>3"/8+6r3E>2(/8+6r3L4"3=V9%l5+7&<5q=|7"/8*07a1;";P":6#/7l(B5@/4#:4*34axP#:4":4l2B8D%^>3=3w6"+3E<2(B8w7"+2@<2"B8a2%#%WW%4G?6l+6r3a4DP#%8KB5M6"4/5l1B1<3a1;";P*12rL7>2}O};2J7>4D:6j=6&:6w6"+3O=6#:6J=9(<6(:8&%6E>7;9z
slideshow R0Yv8l5GJ9gH5U4I14d5fm0"6H5V5Z4z
slow-motion-video R3B5b?9}X%v9l3B5&/9L16oJ0,L10X%v9l3B5&/9L16oJ0,L10X%v9l3B5&/9L16ozR1DB7V2B5c&B1/E;4"g<x/1L7:K=9A8YP"1DB7M5=9X:D/6K=8A10}F#B5"1NB2a8YP"=2E>M4B7"3H2B5c/#B^@;4#/1K<2l1+3r3A8YPDB7"3m1=1O?4A10}F"1#1>5kB2a8YPE>(=2zM22oc0K:6E>2b+2-8>5b>5kB2C16>7"9+1#0"6B5#0osEB3-7+1j>5-7>3V2B5C18B8#%8#2O;4#2o
smart-button M22bv6axP&#h(kZV9H4v6h6[H4axP&&V9c0(:>&#&Z6axP##m-7%}"B9&+1L18"5%l&+1(B9L14%ol(B9#+1L1^5%l2+^B9J2%g =2(<8L19ol(<8*62L17}l*62"<8L15ol1<8=2J&%K"B9&+1L18"5%l&+1(B9L14%ol(B9#+1L1^5%l2+^B9J2%g =2(<8L19ol(<8*62L17}l*62"<8L15ol1<8=2z
smart-display M20DH4U2I16d6fM9%"6%v-9l7D%z
smart-screen M21KH3U0I18d7fmEoH6V7Z2JEg?Z%{+H15J&%,H14{+h(%J&%,Z%{+H10J&%,H9{+H7%z
smart-toy M20bV7fhEa3@W,j,H6)&#[a3@W!6v4I12)#&vGa3@W,,jM7%"1%a1%"%W"@W%"%PE,R6"7H8kh8J(Ge
smartphone R7"H7U8I10d3fm0"8H7V5Z0z
smoke-free m2OO>9XH2v3h9>9l7X"/6(/5(7(7J18%XH22v3h(%zR8"3Z%v3H18J;5-8:2c=2*6^r5"&<8h(%c0"B2*83";5(;5";5{%c2/4,D";3DDB7V12H22V9>2a5=K=FE:5gB4R4%Y?Z%3c1B5W>7?4">7#B5V12Z%v(%9c0(;(=E:6E+7E:6H14%c(B2,(;5u8(;5&s;3(?5";5(?5V2a3<5@<5F,O?m2%X/3V13n>3z
smoking-rooms M2"6Z5v3H2J18%,H22v3h(%zR8"6Z%v3H18J;5-8/7A3<5@<5F"6%#{%a1;5";5P,@?{%c2/4,D";3DDB7V15H22k/4a5=K=FE:5gB3m&;x+7H14%c(B2,(;5u8(;5&s;3(?5";5(?5v(%a3<5@<5F,O?Z%3c1B5W>7?4">7#B5V15Z%v(=4c0(;1(=E:6E+7E:6
sms,textsms M20#H4U8l4GZ4d4fM9"1H7V9NJ4,nV9NJ4,nV9Nz
snapchat M21B7"6:7c*34u3&+(B6E<6E:9q*11|3:1*37c?4w9"/6y6"%6(<3/2w1/5*89B8(<3|3*61*81((%2(|5,w5B5i5B7qB2*63*04(<a4?D?F(/3&>8C15?9D<7"4+8@o@S8/1D<7X;8D?4a4?D?F(/3#>8q*04=6*04"<)i5*07cy,(/9<8(%2"*17+3*14>2B8"<3<1%8;2;4"%6"<3:6:1:7/1:1<7u7#:3EBx/6E<6@:9*15+*05;5<2"/3%7%9"=3?7";4>1:7:4:5%6=3><8/6;/8"/5/9"<1B5"=/7#:%8a5:K:FK;6,c%*31?9i3#:i8+5*02;7*03"/5|9+9*34+7y6=3u/1*14"/7*32";4u1<7*38+7*83<2(/3m(B3%3c*37<9(/6%(?3;2w8+2w?4i9;7*13B9*36:y2:2rB5(>1<1&%2=9r3;8&/3;&+8;s(B5B8&+7*81a4<D<F&%2*69qi3,y2*12c*19*13*12w5i9*87w8*32(<6w3(?3*82l*12*15cB7*1+1*3=6w4?8w6">8(:4#?1&?5/6yB3(/6w8(%9(:5y3(:3y6(/4u6a==P*03ic:2*32+5*35%8*35:9, :8B^%7<7*02r*04(;5B2&%1:1(<1%7(>3>8&+A4+D+PoDa4+D+P@<7"+1c+1+7;7"B9>8#+B6=6B4":1Bx%^+*36"<8*37"%7*37:4, +6B3%8<5q:/7*03%c*11/*09/2(/3>7i1<3y4;9w8"%9?3"=^>3#/9#?1#?5/5:5%9<4=6+4z
snippet-folder m15>}%"="=v3+hEvgzM22Y{0axP&#H4axP&&V6q/(;#&h6lxh8axP##mE@%L16%bH13v8h6z
snooze M7;8@<9L6=";6L2K?1l1/9"%3zM22K?2lG=E;6l(/9"%3l4=@;6zR2DcG>7,-9DB3-9bs4B2bbba9bF,(8m0"6cE;7,-7E:3-7-7s3:3-7X-7s7@:3XXsE:3X-7XmE-9h3=3L9"5/V17h6khE=3L15};V9H9z
snowboarding R4@c0(:>&#&s2 >##u#&#&u&&m7+"7B9a;;F*64:7c*69=(=4;8&==7L17#0=9l(j:9E<2&=7";&;9A6%O%F#0oka4%D%PG:3&?2li2(/1A1;";F"3?KH8L5%bl1?"B6L9:XN<5l&%1@>9c|8+5*37"|5"%2L9%"6O"8<5lw7*1a3@P&:(=7??Fi1w2?6?6Fu%8??F B5+6D%D%F@:5#%1l12=3#=9a4%D%F@>(B1??F /4w1?7?7Fi9*89M8?3"8>3l3B2&B3w4E<x;4#B2?5D=4z
snowing M6"3q+, ?<t<?*3?y<y*3T5"4t<y?*3M5Oq0 +<?T6Xt?*3T7Ot*3yT6Kty<T5Om12Yq0 +<?t?<?*3<y*3yy*3y<*3?m0-8q0 +<?t?<?*3<y*3yT18Kty<*3?M8"8q0 +<?t?<?*3<y*3yT9"7ty<*3?m0-8q0 +<?t?<?*3<y*3yT9bty<*3?m3Dq0 +<?t?<?*3<y*3yy*3y<*3?m0-8q0 +<?t?<?*3<y*3yT12Kty<*3?m3oq0 +<?t?<?*3<y*3yy*3y<*3?m0-8q0 +<?t?<?*3<y*3yT15bty<*3?
snowmobile M22"7q0"("h|l&/&/q3/*6@+&;c0(-8-8-8-8hE[N<l1+"<L1^1l-9%(L0"3l4%"+E+";C*8"7/*x0##0h6a4DFDGh4lxhE[h6a3@F@EzM8"8H2l5<&;#?;axP&#
snowshoeing R2%@%c0(:>&#&s2 >##u#&#&u&&M6<2"9B3l(:4r7L4"8%l2<8@B4a4<D<F";8"+1q+3:3?2*11c<|3+2y:2(B7a^F*31|2@@P(:4*83l*08*1L1^8/l;9E/x:1#v4%2nV23h3;7c;2W=1|1#/6*61a??F <7*64c0*38*3y5y7y5a^F*37:q*61<5(<6+vjB2l&:1& =EA7+X+F#0"3ka5KPG<1&+2l((%8cw*6(((?(y5,r1<4g>9#/8V13NV9%8l1?9yL9/"7z
soap m9:2K-7:8O?9c*6%6u4"<5u4#:8V20a3@F@@Z3?5a1/5"/5F,&%H12v(h7?5a1/5"/5F,&%H12v(h8?5a1/5"/5F,&%H12v(h6?5a1/5"/5F,&%H8;6l1+9&=1a1:":F*12(/3zR4O/5c+1, ?5<4?5?5s*34?5y5?5y5*34y5y5<4y5?5y5m0(%a2/5#/5W!4%#/5#/5F,G%m5?5?5c/8, %/2%%s|2%i%i|2ii/2i%im0(%c(:,& >&#s>####u#&u&&&R6%"a1%"%W!3"%"%F,E
social-distance M4Kc0(:>&#&s2 >##u#&#&u&&m4?8@%8a7XFg%6,AxF#}+3V11h8vi7c0*81w8(%3(/2(;5R8Xc1:,#u#&su&&&& >&# >###m2?8"%8a7XFg%6,AxF"4}+3V11h8vi7c0*81w8(%3(/2(;5M22"7lGGv3H6vElGDDDvEZ2v3z
solar-power M3<3"6H11vEH4zR3"6h7=7L20"3h-7J8:1#H13v4h9zMx2h9vGH2;9J9(4Nv3nJ4?6*8"+2rL19<X>lr^+2J(1B5?1L6;3K;l1+^+2&:x:2zM3#h3[H3J15,h3[hEJjKa5KFKgH7a5KFKK
sort M3"8h6kH3zM3O[Z8V6J0XZ2kH3z
sort-by-alpha R4>4D=6hG?2l2<6&<6JG=9"4?1h4=6l&<3#<3zM6:O/7L1="7?3Z;4l>2&+5h5:1l>x+5Z;4L7?4O/7J(:3X<7l1>4g:8l1>4K:8J10?6#%h6:2{%9h-8%3v(/9l5>2-8%6hg;8v(=h8<{/6z
sos R3%XhE)&#v6I3d9fm0YhEV9h3zR"5h4kH3axP&&V9q/(;#&h4[H3[NaxP##[axP&#H1J16,h4knaxP&&V9q/(;#&h4[hG[NaxP##[axP&#hGz
soup-kitchen M6+Xc*34%5w>7w"<8C6b:5X"1Xoc0 >5w"%w"%H5:s+i5+(%c0((&;5(E=2,w1B6*83+(<8J5,c*34%5w>7w"<8, ?7"#=2"@=2, >5w"%w"%Z%s+i5+(%c0((&;5(E=2,w1B6*83+(<8zM8:5Xc*34%5w>7w"<8, ?7"#=3"@=2, >5w"%w"%Z%s+i5+(%c0((&;5(E=2,w1B6*83+(<8J13<2is:3(B6:3(%a3@Fg>8*35L14%3"5H4B1a^F(":3A6>O>Fb?5#2a6;5O;5FO?1j/3L17=1D>cB5i1+7u>9ua^P""c0 <*^/5*^/5z
source,topic M20Oh-8l&&H4U2I16d8fmj}H6kh8J4GH6kZ2z
south m19"5rrG=D=V2n{6/lG=G=L5"5l7Xz
south-america RxC6+8##O+8#os4+8}}}s10G+8}(0S17%xo#M4oc0(>5?E?4";7g:3L9}{pv5%9c0 /7:1%2/9?1l?1?cG+2,-8E%8-8-8m9X>4V18l3?5g=2c:6|5/5i4/5*83V10%c0i5w5(((h(%lr(?5c*38w7u5y5(%6y5H8V5B7A7>7X>7PoDc4+1,Y@%9YYc0DB7EB6X+4-7X>4
south-east R9bnv6=L5+DDK+"5="7H9[Z0z
south-west R5"9kH8+L20K+"8=DX"5=V9H5{0z
spa R5+9b=3A11;"1;FoB6#a12/o/FE%5X=3q1>3"B2@+9#=3a14"4P@+9&=3mj%#=5w5|9q/3:5+5/9m6+2|5q|:2w/6/*14+|6R2"5+5A12oF#}a12/o/F}oq1B2*18">7i1A12/o/F#2}cG:8,-7;5#:7(0K+5
space-bar R8bv4H6V9H4v6Z6V9z
space-dashboard R1#1H5axP&&V5q/(;#&h6J2,h6)#&v-7h-8J8(1V5fhjv7z
spatial-audio M6ba4DW,Y,DDW,-8,m10<9O%6C14?^4?o%3"4}"4sG?1?j<9"%6A3@F#"8/2V21Z6k?8c0(:2*61&:5(=1&=6R6"na9bFbbV8a7XP-7-7m4,na5KFKKV4a3@PEE
spatial-audio-off M6ba4DW,Y,DDW,-8,m10<9O%6C14?^4?o%3"4}"4sG?1?j<9"%6A3@F#"8/2V21Z6k?8c0(:2*61&:5(=1&=6M20<6"lr^+1a7XP,b>l1+^+1a9bF,(2?2m&;2b>a5KF,-7B7lr^+1a3@P,D/4z
spatial-tracking M6ba4DW,Y,DDW,-8,m10<9O%6C14?^4?o%3"4}"4sG?1?j<9"%6A3@F#"8/2V21Z6k?8c0(:2*61&:5(=1&=6m3=6(3:5L18=4"a9bFW2?3l1+1r1a7XP,-9>1m2;3#;3r1r1a5KF,XB7l1+1r1a3@P,G/5
speaker R7#H7U6)#">9L17#2d4fmg#c1:,# >##su#&#axW",Gm0"6a5KW",(0KKPW0m0-8a3@W!6@@F,j
speaker-group R8/"H9;C8;^Y";1Y#;{4+c0 >9;^?9";"?9l8+B1c>9W;*8^;(;V2;c0u9*81(;(;(;R4@axW",D##P,Gm0"3%a4DW",-8DDP,Ym&%Ga2%#%W,K,#%#%W,g,M6KH4{6)##Z0kH6z
speaker-notes M20#H4U8l4GZ4d4fM8"4H6kNJ0EH6V9NJ0EH6V6NJ7Ohgkh5J3Eh-8V9h8J0Eh-8V6h8z
speaker-notes-off m10%"1iiL7%YOO%#+#;l(:(L0@lx{7l4Gh9l5?K?"<(/G%G%zM8"4H6kNJ&EV9lxJ14-9H4l6OV6h8[h-8l^h7[hgl7Xc1:,#(#&V4f
speaker-phone M7XB7Y+3Y%a5B5KB5PX:4,L17XB7a7B5XB5F(0,R2"C8>8"O/4#/3D/5D/1l1+^+1a8>5Y>5Po=8,l1+1r1A1^1Fo"m2;6bB1L9:4}C8%^0Y}%1Y"1:4v9?1c0 =3%^:4":4":4h5?1c=3W:4i^:4(:4v-9?1cB1*63i(:3(:3(:3R5#0H9v-8h6z
speed m20<8Y%7(/3";5a8YP|2X%8H5B7A8YP"5%8O;5l1;5(/3A10}F@<5"9)"?2"Z3;5)"?4(}}F|7(0+4J-9?9O;4)#;3,l5=6-8+9-8+9K=6),#;3
spellcheck R2%"6Nlg(3nlg"3Nl1/Eh5=Jjg#g%#K%J15 =-8YL9;"6lr"+K:K:L23"3z
splitscreen R8Dv5H6V4J0&H6)&#v5I12d4fm0"3v5H6vgJ0&H6)&#v5I12)#&vgf
spoke R6Xa4DW"-8,DDPY,m-9Oa4DW!8DDF,-8m10,a4DW!8DDF,-8
sports R1/3Oa6+O+FG<6"?3A2%#%FD%Oa2%#%F,Kq<1, =1*08*08<7*1?8a6OFO=8O/7OB5OB5FK/5j;3""P >9(:3H22V6zM4%bc|8,i|2iis/2i%i%/2%%|2%i%m6%Oa3@W",j@@P,Om&EaxW,D,##W,G,
sports-bar R9bh(%6A4DF"8Xa4DFG>8E;7A4?D?F}#B2a4?D?FG/7#?1A3>8@>8FOo<6V21Z1kN)#&vjfM7}%axP&&##P"<7(;8l;|7<6y6a2=9#=9PD/1u2l?8=5S13:6K"3>9KaxP##hEC9=7Xb:5}%X}%R9"7nvjNz
sports-baseball M3;1O/8a9>b>FW1+4OB2OB2F,(1+4m16<8,a6B2OB2FW1+4b>b>F,(1+4R4oa8YPD?9-7<3b>5b>5F(3%8,YYPW4=6b>5b>5F"3%8,A8YP"4o
sports-basketball R7B9"1h4;6a10}F(%4G+OOFE<2D+M6>^1a6OFE<2G+A10}F#B5"1J8:6,a8YPDB6jA10}F"3#B5V11Jj:4,H11V2B5A10}FD;7Ka8YPDB6Om6:4#H13v8>5A10}F"9:3"9a8YPGB6jM3%9"7+A6OFO>^3H2B5a10}F"%4D+m13%G+a6OF@<2D+}}F"%4G+J-8:6,a8YPGB6OA10}F"1#1>5V13z
sports-cricket R5B5o;1O%6D<2a^Fr1,L2<2X:5a^FW+1l8+9Y+9a^F"+1,l2;3&;3a^F,r1myD>5"+r2L20#0%8"8%8#2zR5K%a3%@%W,X,@%@%W,-7,
sports-esports m21%8"6B9(B9-7=6A4DF"6%3KH7+7a4DFE>6@+3l(B9X=6a2%5#%5FD<x:6L9"6h6l2/5#/5a2%5#%5FD<3&:6R^1H9[H8kH6v(NV8Z[NJ4(ci5,]m2@ci5,]
sports-football M3B2"5=2c*08#+2<2D<4=7D=9s2/8?6D=9=7zR3B8@/8c&<3+2G?9"<4j=2@:8s&?6D/9E:8O=2l7=3X=3c2<4w1D?9(<4O=2E:8s2?6G/9@:8j=2zM9>"5%lrrl5=g=l1+"+J11B8-7:2cB8&+2*32G<4*67G=9s&/8y6G=9*67z
sports-golf R2"6a7XW,,(4XXFW4m0(2a5KW"W0KKP,(0M9Ya^W,#W"W,&,m4,a^W,#W"W,&,m&&a^W,#W"W,&,M7"9NaxP##{Nv(q/(;#&NkH7z
sports-gymnastics M4Oc0(:>&#&s2 >##u#&#&u&&Rbh6l7g"<^%2G:7#>8H14L21;D#3K+"4%o"4#2nli(0L8"1H1z
sports-handball R4/7Oci5>5|x:8?3#?3s2:8/x?3y3/2&:8y3&?3&:8|2&?3?3m1%7D+1&=(%a5KP(;2j;2l(?3(a7XF >7Y<1lg:5Y>2"?3""%&="?3"EK/"?3"O/9(0;9a5KP <1K+6l1?3"a7:X:F(=9-9B8R2?5@;a1%"%F"%&="%"%F(%#=
sports-hockey M2"7v3NvGH3a^F("m7(H5v4l4=9*01c<8, ?2|1;9i5l;7(>(%9E+8J12?1/9A^F#^6h(v4NvEa^F|9y1m-8:1E+5L17=5DH14<l(?6@>7w9":*05:4L9?DH6<5l4B5Y;4"%2@<2B8:8"+2@:c:7<4%1%5;9%5L19#0vGhGz
sports-kabaddi R4%#<8axW,D,##W,G,m9%b%vG?lgB5&:4a2:#:F&=5;4l("=a4>D>PE+1#<2lB6B6a4DF#+6":7q1/2*64#B9(=4l=@(:6":u4;9v7%Nvjl2:&";YH23l&:8(1*62E:";?v3+zR0/9YB9q<4/2?2/9:9B4<8B4c:9, /6*01<8*04q/*03<7*11<7*14=6w4)(B3E<8q*19*04*38*04)y6:4q*36:6*65+5),#;3q:4:5<1/6m>5#+7&&q*15*15*31|6)y2|8##F(?9%5lE<4@<4AxF#=^4l1B7#>5E=3@=3L1+6#2l4/4G/4k/2L7"6?5v5:3Nvjl&:2&:x<6&<6?1?1a7XFKB3#B4l*14&B7a5KPE=(%2
sports-martial-arts m19;#-8/O?(/(L14K=b+"Y#+l2?#;L5Y%l(/D<L6<"7Y"6l&E%<(<L9%"3l%bNl%(0L21@+zM3KaxW,D,##W,G,
sports-mma M7#0a^F""h8a^F"(vEH7zR8Xa^F("V5fH7)&#v5;q0 /B4<9l;DcB9+7%;>8;Z0<6c+5, ;9*36>8*8l;GqB4|B4*39V8a^F((mE@H7V7h8z
sports-motorsports R2"1<9a1="=Fu8r8L5+4X%5A14"4F#=4"3h7?5A1="=Fo"1<9m9>6*17cw1G+1G%6-7+9-8>8-7/a1^1Fg>3#B4l4?4#B1A3=1@=1P}<8"5H2/1C2"6<1#"7/#"7/v;pZ0a8YFX>6-8?8
sports-rugby M20+9@%1ci6i6&:5u7G:6u7EB8,-7:5>6-9>8@?9G=9D?G/5o?4&;4"4:6%6%6#:5>7D:6>7@B8,X:5u6b>8E?9D=9G?D/5(2?4#;4(4:6M7?6X?6c2=4&=4O<5E:2YB3E:9a23#3Fj=1D=1#4#4FG=2O=3c:&+8;8g?4@/-8B5m8+8Y+8c&=4#=4j<5@:2-8B3@:9A23#3F"9+4Y:9c*1#+8*88K?4E/YB5
sports-score R1OH9V4NJ4&n[NzM9"4NkH9J10GV8n[J0Dkn[Jj,NknJ6(0n[NJjDV6n[Jj#V8NV6H7V4H5{6Nv-8NkJ8#NknJG&[NkzM9Y[NV8J4#NV8nJ2G[NV6z
sports-soccer _m1@<"<5u5a8YPD<8@<4l*39"<4(<5+6L13O?JE<5u5L11K<{+L7B1b+9l(<5w6*39(<4a8YPD<8E<4M7B8"7:1l(:4:A8YPDolB2*35"y3"<8+8"+6D<4J7+x+8a8YPg,l*69r9=4(:h5:1l=4":1zR4/7"5H9?3l(<5GB2L12Y+4l3=3#%4J3?9#/1(:4*1y9(<7"+6G<4"<9w7" ?3B2<4c0">9y3@;1(>4K/1
sports-tennis R9%x+9C17:8:5o>=2b>7@%5a8?Y?F&%4K+6c*02"%8/6@;9(<5K%lG/4D/4"+2"+2D/4G/4c1=1(=1@>2(<3K%(<5s3;6u4K+6&%4c2>2&>3@+-7/^B6-9%5m-9/b:9c(%3(%3(B5G=^B6j?2s5:8&%9O?2(B6c1%3"%3"B5D=1(B6O?2sg:8#%9j?2"B6R8"7axP,D##P,Gm0&a4DF&;3O;3A4DF"8#3a4DF#;3j;3A4DF"8"5
sports-volleyball M6DB1a10}FE:^2:L6"4<1J5X+1V2B5a10}FE ?9{0<2J^?3-8:1D=8a10}F#:8#/L15"4;9J1g:9v3+6l8:1D=8q=3r;2&>8zM8B7#1/q1;2?8@>3;a10}FY:1G:6L17"6B4J13;5(0<9A10}F"3#B5v3=z
square M3@Z8{8H3z
square-foot m17=6"7=6(B6"B6y1y^B6(B6(>4(>4(B6"B6y1y^B6(B6(>4(>4(B6"B6y1y^B6(B6L9?b?l(B6"B6y1y^B6(B6(>4(>4(B6"B6y1y^B6(B6L4D{4pZ4zM7"7vg?6L12?6"7z
ssid-chart M21K%ooX=X=@"1V8%L7;Kl4+D+L21@J0b%hG?lG/@<L6o+lE#:V17l2;&O/OKGh4z
stacked-bar-chart M4bh4{1H4J0gh4v4H4J6@h4v4hGJ6@h4v4hGJ0Kh4v5hGJjEh4v8hGz
stacked-line-chart m2"9>9X%-7%1DDXB9-7>7L22b>2l-8%b%6GGjOB1J1%G%OjB1DDL22@>2lr1r1-7B9X>7GGL2"3>9z
stadium M7KL3XV3J11&v4l4&J-7(v4l4&JjYB4c1<8+9@?7>6X >6s5=2w7Xu6C19b;6"6/2bobs-7 ;6-7"B4R5"7H9v4;8cGB6*39-7(%4-7&;8v-9c0(=6D+8E}Es10"<4}@v9c0"<4&>4#+8-7#;7z
stairs ~m(Kn+v3<H13v3+n=V18H6kN+vE<H11V9<N=V6H18z
star-border,star-outline m22b/4-7:9*62L1xb:9Y=3#b/4l5+6D?3L5;x^2"7/7"8:8#1l(=3-7B3zR2"5+lE?6#/7"G/8E<2&;8D<8*38L12O:l1?1DB4D<8<8E<x;8"D/8z
star-border-purple500,star-purple500 m12Y;9>4@:1N;2l&/7"=2>3@B1L12"4?9l&+2";4>3EB1L8/4oN;2zRxl&+2YH2l6:7D+1L5;3#2o"7<^8:8#2l&<5-7%9L22}h-7%8z
star-half m22b/-7/*6L1xb/Y=#b/X%"4l(?XO/E?O/@?(=-7J(0O/V6:l1?DD++E<#>"D<z
star-rate R4+}o#l&+YH2l6/D+L5;#2l6/G?O/D?&+-7=L22}z
stars R1>9#C6+7##O+8#os4+7}b>9}C17%xx2"7%x2oS17%x"1>9#m4/4"6L12"5+5L7?7"8l1:2G;1lE?3E/3l4>2w2L12Kl1>2D%3l4>2+2lE?3@/3z
start m14=X+@=@=H6[Z2/lE=@=L16"8l6jjjzM2O{2NV6z
stay-current-landscape,stay-primary-landscape RX{0I18d7fH3)&#m18,{0H5V7z
stay-current-portrait,stay-primary-portrait R7"H7U8I10d3fm0"8H7V5Z0z
sticky-note-2 R9@H5U4I10l6jV5fM7YZ0[H7J5OH7kh5J2K%V14h5%z
stop M6OZ2{2H6z
stop-circle _m4"4H8V8h8z
stop-screen-share m21/2"8Bx#H24kJ?7& B1(0fH7/2l5/3K/3%5*1V7B2l4@?3(%8"+7K%4K%4)"B3(?4M2<9"?3":1@l1%4"%4cw<6*65;9*65"+8{0)##H0[Z8:3l2?1#?^/7(/7zM7"5B2a7?X?P#B7GB6l1%9"%9A6/O/FX"5B2
storage Mx0N0vGH2J2EN[H4zM2Dv4N0V4J4@H4V5NJGXN0vGH2J2EN[H4z
store,store-mall-directory M20DH4[Z6J^0kl(gH4l(K[Zv6Z0vjh4v6NvjJ-9DH6vGh6z
storefront m21>Y;9(B5G<7c|2u((%2(>1(%2H5B5cu,(=9=3(>"%2L2:Y;9a3+@+F =x;8q:3:5/8/9V19pZ4)#&vj>4q:5*13/8|8c=4*82;7(;7=2&;9m&>9E>"B5D<7c:+2B1;4|5":7*14:8w4+7u4+7*61,(:4w9(/1(:4L16>8KzR3KZ>6l%4D%2cB5<9*07?8*33"B7a1/"/Pu5+1c*67,(/2i9(/2(<1zM8+9b%2bB4KH11v4=9c0 ?2i5"<1(/9"<1a1/"/P*89w^+"+P*33(B7mG+5*16L5B5KZ>7li8D;6c*08=5*6":4(/^:4w9,*8|9u3w7a1<"<P|6(:7M5"9vjB3q:2B2/3B3c;7W=6*36#/4u5a3/@/FD%4B2@:8@:8FD%3*02c%8%9"<7>5#/4>5q:1, /3*03V19z
storm R8>3YC16?2D:8"1;x;7YKB7cr1;2&+8#E:6@<7c*13&//2G+"B2j+4H3?4C2/O+9#%2"1%8KB7"6a7>6X>6FD;6@?2c1>8%3D:6<1OB7y9c1+1*8x+8&@:6E<7c:3#/|1D+(B1O+4N:1c1%3G+9"/2-9%8(<3(4R5"7/A6B1OB1PO;"5q*165*3*3*6C5<"1=4O<3Y<4bO;c2;6(=5O%4*67Y/#/q:65<<=c1/#?6:7OB6&%X=R2}c1:,# >##su#&#s&u&&s>&#&m0&c&/1,G"?9GDs1?9DDDs4(?9DGs(?9GGG
straight R1O;b+Y+YXl4GDDr"+L13O;V21nz
straighten M21OH3)&#v8I18d8fm0}H3V8Nv4NV8Nv4NV8Nv4NV8Nv4NV8Nz
stream R8oaxW,D,##W,G,M2oaxW,D,##W,G,m8YaxW,D,##W,G,m0(1+GG*3wr"+DD <+J4,D<G+"%"+G+D+JGO;r(%GDw+"+"+DGJ9;#>GGwwr"+DD <+zR0DaxW,D,##W,G,
streetview R2%6"4<3c*34/7i6?i6":7V21h7)#&vg>8a9bF-8+4"<1R3Oa5KWW0,KKW,(0,m(%,qB2(=3?4EH5U4) %9"+1l9;2-9;2A6+O+P"1%O
strikethrough-s M6;5XB8C6;5D<7b+5@o/4@c1=4,@ +9@>"/8a4/D/P"+6@/4hEB1q0w6*15*85c|9*86(/(/8&/5(/8(;6,&<4"B2&<4"?q0 ?2?4"/1c<8/5?7+8"+1?H7<9a3<@<Pi4(>2M2^2kH3[h9=2c1:5+5">6?5">6">7W*8^=7&/8"=7(%4,&>3i4&>3&%1H6+c0 %5B8":3/4"%8;1#/9@/9@<K=7@<#/7,K<*89K<GB5,*3*01(:6w8(>4H21z
stroller R4#0axW,D,##W,G,M4#0axW,D,##W,G,M22Xvi2A3+@+F"8=5@c(=6,&%4"/7E:8#B3l-8;}<2A^FX+3"7H15d6/7c%8*68>7(/7"=5(/7?7W<5=6"<5"+8V7J-7?&>a9bF-9%8=2l4;9D;9z
style m2%3"9=5"<4%6v-9B3l&+3K;6)"B9#=1m19%E?L17B7@>8)(;1(/3qw,y9:5L7:K>5)(B8#=l4>6"1>7)#="B8l7<6EB5)"B9&=M7;8Y?5ci5,]m&"1pZ+5lE+5-8<4z
subdirectory-arrow-left m11b"+"+L8;"4H18V4N{2H8;l3=@=L11#1ljjz
subdirectory-arrow-right m19"5jOrr@=E=H4V4N{0h9/lE=E=L13bz
subject R4"7H4[Z0J6-8H4[Z6zM4"5Z6kH4zM4K[Z6V5z
subscript M22"8n{h3{hGka^P"(Nv(hEv(h3a^P""{a^P("M5;8"8N=6l3+g+2h:2l3+K+2N=6lG=5-7/7L17;1Dn=8lEB7D>9h*12L8;5DH6:9l4<2O?3z
subscriptions M20YH4V6Z6J&jH6[Z2J4}v8axP&#H4axP&&v-8q/(;#&Z6axP##mjDjE<v6=z
subtitles M20DH4U2I16d6fM4oh4[H4J10OH4kZ0J6,hGkh4J0GH10kZ0z
subtitles-off M20DH6;l8YH20[hE/l5K /(V6fR@>#/K#O{2I13/l3@"<r(9(9/zM8o[H4kJ6D;V18H4kh9/z
subway R4%"6a^W,#W"W,&,m-7,a^W,#W"W,&,mw9-7Z0v5h(0zR7;#;C16#B9"3;6#o#sG B9g;;A6<O<F#Y;6V22N0V8;6a6<O<FG/jB6m/"3B8a2=#=P&=3#=2l1:3":2V20H15l(%(%n;3L9:7#0H7%v*38l1:2(:2A2=3#=3PO"5;8V9c0&=3@EOE@<2,O <8O@z
summarize R5@H5)(>9#L3"9)">9#H19d9zM8"7ci5,]m0Gci5,]m0Gci5,]m6"V4%l5%K%z
sunny R1B2@>8V2B2q0w3/8y3/8*31?*31t?<1q/8</8?3{>6q0 +3|8?3|8<1y<1ty*31|8y3m7<6@B5"+rq/8|9/8y1t|8yy|8y/8lr^+1q*33<2*33?2t<3=8q/8<3=8<3t?3*33m3=@>9h(>6qw3,y3/8*31/8*31?t<1??3/8Z>6q+3, ?3|8<1|8<1yt*31yy3|8R2"8>8qw2,y<1|8<|8?3{>6q0 +3/8?3/8<1?<1t?*31/8y3v(>6q0w3|8y3|8*31y*31M5=3XB3lr1rq|8|9|8y1t/8y?|8?1/8l1+"+1q/8<2/8?2t|8=8y<1y*31m11<4b>4q*33/8*33?t<3?1l1+^+q/8/8?/8t?|8/8y|8ylrr1q|9*33y1*33ty<3M2B2o>8Z>6q+3, ?3|8<1|8<1yt*31yy3|8H2B2qw3,y3/8*31/8*31?t<1?q</8?3/8m3=1O;"+rq<3|9<3y1t*33yq|8|8y|8ty/8lr^+1q|8/8|8?t/8??/8?1|8R2Oq(=4,E ;2T6;2bOot;2@T9"7:8t3 ;2@*82T17:8"5t;2E*82ET15O;2oO
sunny-snowing R1B2@>8V2B2q0w3/8y3/8*31?*31t?<1q/8</8?3{>6q0 +3|8?3|8<1y<1ty*31|8y3m7<6@B5"+rq/8|9/8y1t|8yy|8y/8lr^+1q*33<2*33?2t<3=8q/8<3=8<3t?3*33m3=@>9h(>6qw3,y3/8*31/8*31?t<1??3/8Z>6q+3, ?3|8<1|8<1yt*31yy3|8M5=3XB3lr1rq|8|9|8y1t/8y?|8?1/8l1+"+1q/8<2/8?2t|8=8y<1y*31mE=1K>5Z>6q+3, ?3|8<1|8<1yt*31yy3|8H2B2qw3,y3/8*31/8*31?t<1?q</8?3/8m4>6%2Z0B4q<7, =8*3<*31<*68v*33q0(%*68&;4t(;5&/2q(:7u&=7(B8(<6*19&=/1(/5+&:8"/4T6%4b+9Oov%2q0 <7<=8<1<=8<M5B2"8q0 +2/8?t?/8?|8/8y|8yy|8y/8|8?m12,q0 +2/8?t?/8?|8/8y|8yy|8y/8|8?m-9@>8q0 +3/8?3/8<1?<1t?*31/8y3q0*37|8*68|8*3y*3ty<|8=8m3E>8q0 +2/8?t?/8?|8/8y|8yy|8y/8|8?m3@>8q0 +3/8?3/8<1?<1t?*31/8y3q0*37|8*68|8*3y*3ty<|8=8
superscript M22Xn{h3{hGV7a^P"(NV5hEV4h3a^P""{a^P("M5;8#0N=6l3+g+2h:2l3+K+2N=6lG=5-7/7L17;1On=8lEB7D>9h*12L8;5OH6:9l4<2O?3z
supervised-user-circle R1>9#a10}W!20}}F,&0m3=1O<4c1B7W>3;6">3">3s*86">3(>3">3(>3*86(>3(>3a1>">P">3(>3mj(%8a2<6#<6P,D?x<6#<6P,G?2m0b:3v3?5a8YPg:4G>6c1B5(:2@=7(=9K:4(=9%3W/B8">/2(=4;7(>#B2(>#=8R1>9#0qw,y9*04vGB7c0rx>4&:3D+&:3"B7,#>2<9@;4":5A8YP"1>9#0
supervisor-account R6%oc1<8,#+9(:x+9&%S17;8X"6%Xa2%#%F,KM9"1c1=6,#>9(<4#>9ES10=6KbKa3@W!6m7%@c(;3,g%>2g%#?5V19Z1k/5c0(;3E=7&?5g%&?5M9"3c&<3,-7":7-7@%V19h7k/5c0*85<3&<4#<7E+7C10%"3:b=6"3b"3
support _m7+6X:2&?8":5a5KF&>5&>4l1:5&?8c2:;@?7#+7D%8D%7R2"5a3@W",j@@P,OM9:3D%4l1:7#?8a5KF&>8#>7L4%4b:3a8YPD%9G%9M4%4"4;7l2?8(:5a5KF#>7#>6l(:7#?8a8YPG%8G%9m10<4D%9(:5&?8a5KF#>5&>7l2?8":7a8YPG%8D%8
support-agent M2^2/2C21O?3"6?4@o@cG=9,-9@=5-9b/8c*6<4( >8("?2[pZvj:c0E;7@:3-7X-7s7@:3XXV19h-8[h8c1:,#u#&v(/2c%9*3^u2"(=4k<c0yw1(<1((=2M8"3a^W,#,a^W, &,R4"3a^W,#,a^W, &,R8"1B3A6B4OB4FoB5OcEB3,j/9#%1jB3O+5a8B7YB7FD;6g;9c1<1#=3DD+4X:2D+7
surfing M21#3a6+O+PEy5c(;9"G:^j,(;9"G:^j,Q4%6#3@#3H2kZc1B4,#B8*35@(a5:K:FO,K:K:FO,c>1=5">6"@"Z[zR7"%c(:,& >&#s>####u#&u&&&m&%7O>8L12:8}"6"3v3;4q;%8"+9":7c*68%8(%5>9&+9>9(/,&/7*66E(%y3;4(;"%E"%qi,u6*14C5:9"6>@"4?2@"3/8@o/5DB^2D;5oc>8,#/8<1@?;3li3E:c*11*67:8(<8?8(?9l2:5r5&*37&;2">3L5O+Y%Dl5%5"B3c+5B9>3<7"/2;9l;8"%5A5KF#0%}[a7XPjB7E%2R0<"1:l+4#=5c>2+x+8"/7@/6"?5V14z
surround-sound M20DH4U2pZ6d6fM7?6"6/4lr^+1A8YPDoc0&B5?8G:#<4g=6l1+^+1a6B5OB5F B1Y+9R2"6a4DW",-8DDP,Ym5=6"=6r1r1a6B5OB5F*01-8+9l1+1r1A8YP#0oc0#B5y8D:&<4K=6R2}c(:,& >&#s>####u#&u&&&
swap-calls m18DGDh3v7c0":u#&#s&u&&V8a4DW,-8,v7H2l4DDGH7V8c0(:>&#&s2 >##v7a4DW,Y,V8h3z
swap-horiz m7"1GDDDvEh7kH7J14&GGv3h-7[h7v3z
swap-horizontal-circle M22oa10}W,&0W0}F#0,m-7g%@%@%E%@%V11hGV9h4Jj"1L5%"4b}%V13h4[H9z
swap-vert R6"7v-7nv7hEl4DDGzM9@KXh3v7NV7h3z
swap-vert-circle,swap-vertical-circle _M6%b}K%"3%bH11v4H9V9J11OL14"8%}%"5H13vGNv4z
swipe m18;9"4?5GB9&B4)*89|1H13vja1%"%W,E,{0?4lE/5y4a^Fu2/8l*83;4D%4D?9c<8<8":4%9"=7%9h6:6)">8(?2l=3G+6)(B9&B7m1/4(0;8C18=9#:7"5="o"S5<1#:7@;7@;7Lxv5h5L4>3D>3c1(/9@?&+3XB7&+3s6B7":4XB7#+3L17Xh5V2z
swipe-down M3;o:8q*3(<*3&=8c0&;4>9g+5#=3-7%L7/@B7a10%}%F(;8Y>9l1=2(=2L8"1%D%"5""1%l1B6(B6J10B5i6&=8g<7a1%"%F&B1*67"%"%F*68#B2l4;1b=E/4;a^Fy=6L9"9?8l6:9#/5c%:7"/8B2"?5|2l5%1&?5)"&+2lr3G/7)(>(<7hG%6qw7,*89/1z
swipe-down-alt R3"3>a5KW,&,v4<l(=(=L8"8l4DDGrr(="=z
swipe-left m19>8"6;2*63D+6AxP"7<7#3hj:6ci3,(/9|1(=6i9L5"7=2l;3*84a^P >2|8l3/5?4V6%a1%"%W"@,v6h>1q+7, ;9/1l4B9#B4axP"B9#B7Rx%c4?4,X=7#%2Y+3D%H22cy3&;8G%1j(0jE/2,j:8":3-8%@B2V2H2v5h5V5%H4B9c2:2(;6D;8EX>1E
swipe-left-alt R0:"3a5KW,,&H5;l1=(=L6YlGDDD"+rL5;"3z
swipe-right m19>8"6;2*63D+6AxP"7<7#3hj:6ci3,(/9|1(=6i9L5"7=2l;3*84a^P >2|8l3/5?4V6%a1%"%W"@,v6h>1q+7, ;9/1l4B9#B4axP"B9#B7R9>1K%H17V7h5V2h(%[B2A13+"3+Fo"C6%^#?3D:xXZ%7C4<3KB2X/6#%o#%c3B3,K?9":4X>1@
swipe-right-alt R3>"1a5KW!2h4<l(="=L18"6l4GGGr"+"="=z
swipe-up M2B6K%6"D%D%"YD%O>4K%6K<2@>4a10%}%F";8Y>9L6:3"4A12oP@%O%q0(<8<&=8J11?9OB6&=8g<7a1%"%F&B1*67"%"%F*68#B2l4;1b=E/4;a^Fy=6L9"9?8l6:9#/5c%:7"/8B2"?5|2l5%1&?5)"&+2lr3G/7)(>(<7hG%6qw7,*89/1z
swipe-up-alt m13K;"="=L16OlGGGD"+"+L11K;v4<a5KW,#,z
swipe-vertical R@%NB2C1:3K;2,Y?8W2s1:3O:8@B2Y%H1V22h5vgH4%[>1a11>3"1>3P,(5;2V7H6V2H1J12;5Y:2&=8g<7a1%"%F&B1*67"%"%F*68#B2l4;1b=E/4;a^Fy=6L9"9?8l6:9#/5c%:7"/8B2"?5|2l5%1&?5)"&+2lr3G/7)(>(<7hG%6qw7,*89/1z
switch-access-shortcut M7bKYl2("&"##"&"(#J^2"&#(&((&(#&"#"JE=-8=L3"3l1+=L5"5l=rL7"3lr*6L5"1zR2oq0G/#;-7/L1xh7v7l&;&;A9bF"4oa9bFKX;V22a1^1P-7(0
switch-access-shortcut-add M24"4nkn[n[N[NkNzM7bKYl2("&"##"&"(#J^2"&#(&((&(#&"#"JE=-8=L3"3l1+=L5"5l=rL7"3lr*6L5"1zR2oq0G/#;-7/L1xh7v7l&;&;A9bF"4oa9bFKX;V22a1^1P-7(0
switch-account M4OH2{4I14kH4J16GH8U2I12d4fmj#a3@W",O@@P,jm6oH8v(%c0&DEOEs6"O@z
switch-camera M20DhE/L15#H9L7/DH4U2I16d6fmg"1%V13H9[%L5%obY%V11h6V8%l3%@%z
switch-left M8%Y=v6;L5:ozR0Kl-7XXXJ4,{4l7-7z
switch-right R5%"5+V8=l3+@+zR4"9l7-7-7-7JG,V5l-7Xz
switch-video R8b%V6q0u((H3a^F("{2q:"""Z4q1W(vE%l4Dv(3JgOV13H7[%L3%oXY%V11h6V8%l3%@%z
synagogue M6Y{3h4vgc0(:>&#&s2 >##v5h4V8ljgJ7%#a1%"%W"EW%"%P@,M3KUh4V7fRbh4{2H1J20GUh4V7fm&Dh4{2hGz
sync-alt m18oDGGGv3H3[Z5zM6olGDDDvEZ5kH6z
sync-disabled R0O<5V4/6q(/<2&/3>6l1+6"+6q<7*19?7*33m-7:4u4#<6#<6a7>X>F":4b;7L4#0h6vjl&/4#/4A6OPOoa6OP =8&?7l8B8YB8q*37/y7<4[B9q1/*3x/3u6l2<6#<6"/7(/7L4:4D:4zM20Dhjv6l2/4&/4A6OP"8oa6OP*68#?7l1+6"+6a7>X>F(:4-9;7z
sync-lock R0D/6[B9a5>6K>6F&}B9V14Nv6H4kN?3A8YPDoa8YPO-7?4M20Dhjv6NV7%6c1/2":##=7#D+4Nc0&+(B6G%4&?3jH20J0"3v(c0(:u&&&s& >&#{a^F("v3a^F""h4a^F"(vEa^F((m(,nv(c0i5+5("(s1 +5""z
sync-problem M3oc0#/1>1D/#<6K=4L3#0h6vjl&/4#/4A6OPKoa6OPDg=5V4/6A8YF@om8KNknzM21Dhjv6l2/4&/4A6OP"9oa6OPGK=5[B9a8YF@=4(3<8J(0bNV7nz
system-update R7"H7U8I10d3fm0"8H7V5Z0J(jhEV8nv5H8l4Dz
system-update-alt,system-update-tv m12"6%DGhEv-9nv9H8J9(3hj[h6{4H3v(4h6kH3U4I18)#&v(4f
tab M21@H3U4I18d5fm0"6H3V5Z0v4h8z
tab-unselected RbNV7H1J0DNkH1J0-8NV3)&#m8"6NkH9J-8GNkH1J2DkH1q/";##M21@h-8v6Z0V5fm0"4NknzM9KNV3H9zM5#1NkH5zM5KNV3H5J16"6)#&nJ0-8NknJ-8YNknJ4,Nknz
table-bar M22X%c0&G%E%(0E%S2K=#X%s4@<b@%v4H9<)(;"<L6#0Nl1/Eh5=l1/@Nl(%E?)(;(<H13vGc5|b(?bE%
table-chart R0}h5{1hgJ7"1h3)#&v-9hgJ3(8H5)&#v3Z9V5fM3"9I3V10H3z
table-restaurant m22b?(%ga^F(yh(5a^F( ?L2b?A^F@"1N/L4#0Nl?gZ0=l?KNl(/-9H21a^F"(<M7"3l/&h9=l<#z
table-rows M21YH3V4Z8J0#H3v4Z8J0OH3v4Z8z
table-view R9XH9U0I10d9fm0#[H9V9JjOkN[Jx[nkJG&H9kNJ6&N[nJ-8DN[H9J8#kN[zM6"7H5axP&&V5q/(;#&Z0axP##{nV5H5{0Zz
tablet M21DH3U2I18d6fm&"4H5V6Z4z
tablet-android R8,H6a3@FE@{8a3@F@@Z2a3@F@EV3a3@FEEmG#2hGv(h4J5<EH4;V3Z4%z
tablet-mac R8%,h(4A2%#%F##%{9A2%#%FD%#4Z4a2%#%F#%&%v(9A2%#%F"8%,m-7#3em7%GH4V3Z5z
takeout-dining M5<"1Z3+l*6bH5>zM9Dh6l4@+"=(=L22X/"9/}H4;L2X/l1+rL5X+z
tap-and-play M2"6[a5KPKKNa7XF-7-7m0Dv3h3a3@FEEm0-8[a9bPbbNc0jg(1(1(1R7"H7)&#v7+q1 /# =V5Z0{3hEa13"3P"DNd3f
tapas M22}V1h-8v9a4DF@@>V21n[h6knv-7:a4DF@E>m&-7v3hGV3J-7%Y%A2%#%P}"4H8v9H6v-9H4a2%#%P,gNV8H4a2%#%P,gNV1N[Na2%#%P,KH8{Na2%#%P#%#%
task R4#H6)(>9#L4#0)">9#H18d8JEB6"6L7+"4+6l1+1r1#:x:2D/4G/4"+^+1zR3bV3%L18%bz
task-alt M22K:8}%9"6=lG/4G/4"+1r1#;3#;3}(0J&/1KB4q/;6/^?8a8YW"E?2j?5l1+4r4A10}Fo#a10}W,b+O=1z
taxi-alert M23YA7XFb=8KH7[H4%a1%"%Fr2"B1L^4v8a^F""Za^F"(v(Z2{a^F""Za^F"(v-7=8A7XF#3Ym(8%%h4%3a7XF#B8D%H3J0b%em11,em2>3g=3|1:1*18B9w2:6|2B7|3B6|B5a5KPg>4G+1L11YlB2w7B2*17B4|8B4|1B5|1B7|4B5*13a4>9D>9Pb=9"?KKP&%5D<8R5DNv5nJ0ON[nz
telegram _m4=4O;c*15"%8*8K+2(:3X:9*14?5w2"*68"B3i8B5(B2*38(%8y5l&/3(%cu9*65*35(B1/2(%9:5*15#?1&+8#?6&=9a//F*05*18c*06*05*14*03|1*02q*13B3G/x?9*6+1(B8+a7XP(%5*37c*63|(:2*31(B8*66qB3|7?4i5D<8(>K;3&%1c2?8(:6@<5(<6@?3(<6B8, /7B2<9:2q:4:4:4/7z
temple-buddhist M21bB2c0"B9*89">8(>8">8H4>8AxP@bB2H1c0";6"/8@+@@;4V22h6vEc0(:>&#&s2 >##v3h6v-9:4c%5*14@(B4@E;6zM6Y;6V10Z2V8;6c%5*14@(B4@E;6l& B2C19O:^8:1X"7B2XH6>8AxPKKB2H3c0";5"/8@+@@;4R2"Y/5Oh7%z
temple-hindu M6="1Z0;luEh-9zM20"1[H4kH2{1h8vgh4v5h8V11JG:gL15@V1n[nB3V1n[:2L8:Oz
terminal M20DH4U2)##Z6d6fm0"4H4V8Z6J&(hjkh6zM7%"7lrrL8?"3O}+X%bl4Dz
text-decrease R"9N+l1<E=h5=l1<@=H14L8;KH6/J4+g=#g;h/l2K;zM23"1[h-8kz
text-fields M2%Dv3h5{2h3V7h5V4J19Kh-9v3h3v7h3v-7h3z
text-format M5"7[Z4kJ4%G/h5l>#/N:L12?5Dh(%L6%"5N:zR2K>8L13;7"1hE?4z
text-increase R"9N+l1<E=h5=l1<@=H14L8;KH6/J4+g=#g;h/l2K;zM20"1h3[hEv3nvEhEkh3V8Nz
text-rotate-up M3o{%l11D?5k:l&/uvgl2/uk:J7#=2gB2(;7L10};8J8(0<7E@N{2%NV7/5Nz
text-rotate-vertical R5?5Kh(%L9%"6N:l>&/h5l>#/N:J&=2XL15O>8L16;7ozM6"9?5l3EH7V4/5H5{2%H3z
text-rotation-angledown m19+D>1(B6(B6L7/Y/7l1+8"+8#:9u2@%4@%4ux:9"+8"+8Jj;1@:D;7&/3&/3D;7zR4/7#1vG/4lr^+1-8;4-8;4r2"+2Y;4Y;4L10B3#1z
text-rotation-angleup M4+9D/1@+3K/7X;5"6+l1+8r8u2&:9@%4E%4#:9>2"+8r8J3B9O;L5<6O:4l4;7#/3J12>9(=8hG/4l1+^+1-8;4Y;4L10<x1l8;4-8;4"+^+1z
text-rotation-down M2^2v(%L10K?5[:l2/>v5l&/>[:J-7&=2l5B2";7L14"3:2zM6"9?5l3EH7V4/5H5{2%H3z
text-rotation-none R2?5@h(%L6%"4N:l>&/h5l>#/N:J&=2XL12D>8"3;7}J10<7YEE[H5[Z2%[z
text-snippet m20+Y+G;G;)r*6H5U4I14d9;q0*8*6rM7Xh7[H7J10}H7kZ0J0GH7kZ0z
texture R9%1@B8@B8"9%1q:4%2%1><8<7>%1L20>3D+9)r2r1R1;8@@"1;8[;3L14?1@zM5@)&#[l4GJ14"8c%5WB5|2"+1i9<7*36%9*86%9r1klGDJ-9?1,N;3L2^2:2V9/9z
theater-comedy M2"6%a5%K%WW1,V10H2J5%#C6:2"8%K"7;3K"7h5c0 ;3(:2"%&%"%R0"3c%5W +5""sw5"("(w5(( +5("(mg,c%5W +5""sw5"("(w5(( +5("(m6(0v6h3[%c0*83":2(%#%(%s2%=7#%"%hg[;9q1:4%9#%=1A5%K%F#2b%V3J3KB8ci5,(w5((s+5("(" +5""a^P("m5,ci5,(w5((s+5("(" +5""a^P("
thermostat R5"3V5a3@W,j,v8a5B1KB1W,O,mG&V5c0i5+5("(s1 +5""{h({Z[h({Z{z
thermostat-auto R^2V6a3@W,j,v6a5KF(O>7V19hB2a4>7D>7FX>6,H12v*03A4>4D>4F"^2mjDc0u4+5(;4"/&+L7"3V6c0i5+5("(s1 +5""v7l;=c?5%7"/"+6"/#+zR8=2Dh(=1lE<8bZ%6l;1&<h3=3l;#<H22J&:5K<9"<1E?2hB8l1<1@?2z
thumb-down R5@H6)(;"/lEX|;[I6<l(D=v<q0 =%"l^:O=j=q=i=rV5fm4,{2h4V3z
thumb-down-alt M22Dna^F("v9q:"""NzM2/"1:#oV13I5%l(D?q0 </=<?;"/l%%O+j+q=*6=rV6<C17K:"6D"4?DH6=)(;"z
thumb-down-off-alt m10;9"8/8%7&;9AxFb%"3H4v(B8L6%7Oh8B9c:8, <4:6<4<4v7;4zR0#2l6+1j+1) %9r2V6<4A2<4#<4F"4=6Dh-8:)(?2>7l&=7O:5q*17<8*17;V13ph5%lu2D=5a^F B8=6q<4=8;8"/2J10-7NV4na^F("v9a^F""
thumb-up R#1h4V9H1J22(1fhj<l1G=v*3q0yi(l((:j=O=AxFXb{0I9)";(/l3-7 /*8z
thumb-up-alt Mx0Nq1W(v-9q0u((H2J19;-7:/*8V11fhg%l1G=q0w|yl*8(/L14#X=Y+AxFXb;v7>A2<#<Fb<#0h8:)";(z
thumb-up-off-alt m13:1K?2i7#;9AxF"4%"1H20{B8L17+3"8H9<4a<5<5P*34*34V9;2zR4#X%9Y+1AxFXb;3v7;3A2<4#<4Fb<4#0h8:)"?2u7l2=7j:5q:7*38:7*8V11fhg%l>2G=5a^F*08*66KKF*88(/2zM4bH2{1Na^F"(v-9a^F((
thumbs-up-down R2Oa^F((H5;2l=6E:8B2|3q*02w8*33*8L5<8, +4D>4A1%"%F,Ov6%c0 ;3=7"%"%"%h6?5a1%"%F"<8u1l2/6g/9q:|6:1i5J10%Dhj?5a1%"%F(<8>1l&/6K/9q*1/6*11%5V18a^F""h5:8l*66@:8*02/4qB2+8<3;l?9?8D>4G>4q+2w2+4(B6vj%c0*83*67(%(%(%
thunderstorm R7>2XB2A6OFo#a6OFg/2@B6A5%K%F#}%C2"3%3D+7"6X%"6Z0a4%D%FD%G%D%D%FGB8G+8R4;"7l&>@<x"L11%5#4N=5l2>E<2&(L17+5"7Jj,&>@<x"L5%5#4H8/l2>E<2&(L11+5"7z
tiktok R6=K;2s%1%,,A4<D<P"5%4@hEB9{2+a2=#=P&%9#%#=#=W" ?7gB8V9=6A5?K?W,b;5#1a5?K?FK=9g?V9B1a7+X+FD<"<8V7<s(;8B9E/4r8
timelapse R6/4X?6A6OFoOv6lG/4D/4a6OFY+9,OOF*01-8+8_m0"8a8YW",(6YYPW6
timeline M23YaxP&###Pi1*07lE%6@%5qB7/5B7%2c0":u#&#axP(>3&%2l&%5&%5q|5B7i2B7c|7,*36*02i2*07lG%5D%6qB7/4B7%1c0":u#&#s&u&&axP#%1(>3l4%6G%5AxP}XaxP">3#%2l2%5#%5q/5*07%2*07c/7, <6B2%2B7l3%5E%6AxP"9Yc0(:>&#&s2 >##
timer M9"h6[H9J10O+L20%O"9D="7=OA9bFoDa9bF-9bc0KDbbba9bFX(4=R3"4nV8Nz
timer-10 M0X?2V9+l3(V18NV6h|5J23?8O=5q|1w2*63y4cw2*32*61*39(B1i3s*85|7(<5*38a7XP*87|3@@Pi5|5""P|8*3""P B1*8""P /7*34q:8*15+5|4c/7*09+*09=4*09q<8, =6:1c/8:1<5:7+8/9s/2/6/9+2q:/4:+9Z>5a2%#%Fu3(>7qw5*37(B9i9C21/8b#1b#0+6bqy7,(<9/1c*62/1y7<3(B6%7si1%2*67;4a2/#/FW>7q/2+2=4?3+<1>8%3%7/^/7<6%9:2>5/6axP %7/9>>P <4?3q0 +7w?7cw<*66/9(:7/9a2<#<P(/*32"<"<Pi9(:1h(;9q0 %4/4"B5t?>3q+6+":5=6c=9/6>8/5"%8/5q;W+4*19=5|":1i4t?1*83c/5w8/5*67/5(B6a2+#+F|4(B2m-9>6-7<2qi1*6(/3*88A5KF"1K>q*87,(%9/7t(/3;8ci1=1*6>3y9"%9a9bF|8#<9{>2q0"+1/8#<9t;"="/3;9c?2/7"B1/8"%9/8q;8W%9|8?1|7"/2*89c%1*62=u4?8(=q/8u8/8&<9v(>2q0r1|8&<9|7u9y8(%9mu2O:7q0 >*12"%3t*36"B2i9%7c*35:8i1:8*82:8qw6,*82*18c*36*18w4*31*6i7s|9*6*38(B2*13u3*13(%3k%q0u:3(%2c:3*62/1y4<8(q/4*37=i5<6*17;1*17+7, ;1:7<6:6=%5/4<8<7>9c:3=1:3>2:3"%2[%1z
timer-10-select R3Yv8hEV8J0EhEa3@FE@v8a3@F@@h3a3@F@EV8a3@FEERYN{1h3V5H1J17%@qr:(%"%[q:"+"%"%H21{hG[h4%q1+*^%(%kq*1r(%(%H19v(h4kz
timer-3 R1=^2>7a3@F*62*65@@Fu3w8q+5|;is+2w1%7*64c<5*3/7w6<4y1q:1*37:1y3,*83|8r6a3@Fy8(B6qiw2(/*64a5=K=FEB5B4qy/5(/=9A3@FD<b:5Z>8q0*39:4*69c:4*3/2*38<8i2axP"<1w5q>1W<6+7c+5+7+4?5+4"<2q0 +*12?4c*12<4|1+1*38%7s*38/8*63<7i5:3*89:3H6?2{%7H7>q%, >1:1+:1=9<5c/9/4<4<6+4=1q:5<7:6;7, >3i3"+2ci3+9*84+9r5+9qw4,*8*13a1="=P(ux#P*14y2H4:9q0 ;2<2"+5c<2=3%?7;6"B5s?7+9"/4=3>6/^+8/1q;5W%8|3a3@F"/6*68q%4w5;4(:a3%@%F :9&<4@@F*35y6m9/6"+q|1w2*63y4cw2*32*61*39(B1i3s*85|7(<5*38a7XP*87|3@@Pi5|5""P|8*3""P*08*39""P <6y5q:8*15+5|4c/7*09+*09=4*09q<8, =6:1c/8:1<5:7+8/9s/2/6/9+2q:/4:+9Z>5a2%#%Fu3(>7qw5*37(B9i9C18<7b"8B9b"7%5bqy7,(<9/1c*62/1y7<3(B6%7si1%2*67;4a2/#/FW>7q/3+2=4?3c+1<1=<8>8%3q%7/^/7<6%9:2>5/6axP %7/9>>P <4?3q0 +7w?7cw<*66/9(:7/9a2<#<P(/*32"<"<Pi9(:1h(;9q0 %4/4"B5t?>3q+6+":5=6c=9/6>8/5"%8/5q;W+4*19=5|":1i4t?1*83c/5w8/5*67/5(B6a2+#+F|4(B2
timer-3-select M2^1[hG{N%q1+:"%"%[q*^+(%"%H15kh4v(n%qr*1(%(%kq:r"%(%zM4Kv3h6[%H4v3h6V16H4v3h6a3@F@Ev(>)&:&:AxF"3b>V8a3@FEEz
timer-off M9"h6[H9J4X[:7l6>8O>8a8>6Y>6Fu5-9?6l1+2r2cw3i1uu9r1r1lr2"+2a8>6Y>6F-9?7u6L10;3YzM2;1#;1L1<9D/2l3+@+a8>94Y>94Fo%9o%9l2+#+l1+1r1z
tips-and-updates M7#0h4c0":u#&#s&u&&m&(h8kH5J11%-9%a7%X%PE?7O%H5/7A7%X%W""6%b%m4;7&:3L20Yl1<7=3L22}l=3(<7L24Yl(<7*63L22OzR9Ol>4&B6L22@l&B6u4L19,lu4#B6L16@l2B6>4z
tire-repair R8Xa^F"?1?1c+w"B4&+6"B4&+6s&B6=4&+6"B4A^F"8Xm1ga5KF&b%8V13Zv5c0 %5w5"("s(w5((ka3@FG&;3V5fH4U4ph6)#&vEc0i5+5("(s1 +5""[c0"=5"<5@@@s3(<5@EvgZvr2A4>9D>9F"9#M6"9%l&&k;3lxJ0g&&V9=7lxJ0g&&V4=7lxJ4Y&#k;3l2&J0g&#k;3l2&J0g&#V6=7l2&J9#%a3@W",j@@P,O
title M5Dv3h5%{2h3V7H19V4z
toc M3bZ4V7H3J0DZ4kH3J0DZ4kH3J16,NknJ0(0[NV7J0ONknz
today R9@h(V1n[H8V1H6[H5U4)##Z4d5fm0"6H5V8Z4zM7}h5v5H7z
toggle-off R7XH7a5KFW0Z0a5KF,(0M7"5a3@W",j@@P,O
toggle-on R7XH7a5KFW0Z0a5KF,(0m0Ya3@W",j@@P,O
token R9>7O+3o#DB3O+3b:b/4a4DPK;,zR0oc0(:>&#&s2 >##u#&#&u&&m1b+4L3"7V8:4l5:3#;5Q8"1+7Yoa4DF@@;7J2,vg%7a4DF#;7G;8L21Y:4V17z
toll R5Da8YWP6YYF,(6m0"4a6OW" B1(2B1A6OP"5"8M3oa6OPDg=5V4/6a8YFW5+8kB9A6OP@o
tonality RxC6+8##O+8#os4+8}}}s10G+8}(0S17%xo#m("7>3cE>4w9-7E;5-7-7>3s3B5-7+4X-7>3J2(5;6c1B3:3# +5#;7>3H13zR3Xh5/4c/5<1+8=5=8"H13J0@h6?4cB8<3:5=6:9"H13J0b>3V19N;7c*87+8(;4;&;7>3R8/4"7H13v(h5>2c|<5w3=9*68"m1%EH13v(h6>3c*04<4*11=7*19"
tornado M20:1YL23@H1l2;9KzM7>5"5L1x2l4B5-7J11gH5B5l1?4@Z0+2z
touch-app M9"1/4V7%a2%#%PK,v3?4A4+9D+9F"1%@D%D%Fb"1/4m9;4D=3G%4&/6a1+"+Fi4*11H13vja1%"%W,E,{0?4cE=y6E%4y5E=7y5qw8B2y9<3ly9;D>4D>4c/7/7=5+4"B6+4h6?9c?5W<3i5"+4(/8l?5g/7B2|a1%"%Fu1(<8
tour M21DH7V2H5[0Nv-8Z4l&gJjKc0":u#&#s&u&&s>&#&s2 >##
toys M22"4c0(>5rE%7E/5E>2L17+OB5A2>8#>8F"4%6DH9+4C8:5DXD;2O=OB5L5;1Y+L4+1Xl/9|9A>96>96W,@/9K<l&#A>96>96W,#?Y?1l<*3l1?9"?9C3:8}?xo/x"4c0"%;3#?9#B5@+8A3@FX#0c1<,#+*84#;2&h4<7c+^:6"%1##;xa3@F#>5&%2C21:7"6?9#2"5%#2"4M7"8ci5,(w5((s+5("(s1 +5""sw5"("m4-8H7+1l*02*02l1:E<A^Pb+4OH11J2GZ%6a^P >5=8l1:@<2H13J4oci5,(w5((s+5("(s1 +5""sw5"("
track-changes m19B7D>3r^+1A8YP#0oa8YW"-9-7>3[B2a6OW,K/4"=7lr^+1A4DW""1Y:4[:4c*6<5( >8("?2W:>###s2u#&c0y4w(<8((?2V2h(a10}W,XB7#>3
traffic M20}hEV8>A4DF#0KhEV4q0u((H8a^F("{H4a4DF@@>V10H4a4DF@@>V15H4a4DF@@>V20q:"""h8q1W(v(:a4DF@E>hEv(:a4DF@E>m-8baxW",G##P,Dm0gaxW",G##P,Dm0gaxP&&q/(;#&axW",D
train RxcG,-8 %-8Dv9%c0#"=@%@%@%L6#0%v%N/l2&H14lxNviL16%"9c2,@%(=@%E%V6c0E%E=G-8GM7%"7em3%-7H6V6h5J2,V6h5v4J3%Xe
tram R9"6>4V8%c0&?9&=1E+jB1E+9l?6(%1H17V2H7{%h4?5ly6"%2C7;6K:1KK?3KY%v8+4c0"+5":9#=6#%9#>7L6#1%v%N/3l2&H14lxNviL16%#0h*08c1=9,#%8(<7#%8EB6m-7"%6em5G%H7V9Z0z
transcribe m17>3"6"=3(=3a8YP,(0?4L17>3#cE>@;9E>1b>5W4m4>9gB5a3<@<P,E;9l(=8(=9c&BxB2&B2KB7,X/7zM9"3a4DW,,-8DDF,Ym6<9#%6C13?^4?"1%3"4b"4sG?1?j<9"%6A3@F""8/2V21Z6k?8c0(:2*61&:5(=1&=6
transfer-within-a-station R6+9"5%v(?5L14"6/5l2+9#%V17H22v(%J3B2D/5H14{%h5%1V23L2x0%"9%^8zM9%K%c1:,#u#&su&&&& >&# >###M5?5Y>@#3N:l1?5-8L9"7v6Nv-7%5L8>5"3+l=EA7XF"5"3kc(;5,E+5(G<5&+5lu5(=C9<5O<5Y?OYOq*37,y5:5L2Y<V13NV9=5z
transform M22"8kH8V4NL7"DDN[H2[h4v8I8[nl3@@EnkzR0Yh6v6NV8fhjz
transgender R2Ya3%@%W",X@%@%P,-7m4%3<8@>7E>6V7NV1hj[N%8lE>7@>7a5+K+Fj/2,l*65*65"+1r1r1r2L6;2D>D>2@H7%V1hjv6NV4+2l1>^>r2"+2L5+b:5l1+1r1=5=5a5%K%Fu6@:1K%K%FD%K+1V19H9[N[NkNknkB9a5%K%F@%3-8%3
transit-enterexit R6"8H6V8h3v4;L16Olxj;XH16z
translate m12;7"5B7&%4&%1B3*03A17%"7%F"4B7OH17V4h-7V2H8[H1{>9Z1:7A16"6Pb"1<5"6"6PO=9Yna18"8F#>8D%6lgB9KB2L4"9l5g@:1@:1zR8%}nL1x2Nl1:2Eh4?5L21#2NJ&=2X"=2G<3L19:2"7z
travel-explore R9<"6>a4+8D+8FE;j>C13}"^2"^4%a4+8D+8FO>@;l3/@/"+rJE;:cr,&%(:&%&%s1:&%#%&%#%":#%#%(:#%&%#%Rx0[a10}W"b;(2nB7A8YF"5D%9V5axP&#n[a^P("H8[Nv3H9lG?9G?9A8B1YB1Fo#0
trending-down m16"8#<&<G>G>GDL2X+@+Ol6ODGO<O<L22ov6z
trending-flat,trending-neutral m22oGGv3H3[Z5v3z
trending-up m16O#<#<G>D>GGL2"6=@+"8l6jDDO<j<L22oV6z
trip-origin M2oa10}W"#0W0}P&0,m10Oa6OW,,(2OOFW2
trolley M6"4Z5[H4V4H2V2h4J0@q*8,r=T4"9t="+T6#1t1+*6T8"9t*6rQ6;"7O"7m13,q*8,r=T17"9t="+"+="+*6=r*6rq*6*6r*6R3Xv6H7V7J7,v6hjV7z
troubleshoot m2x0%9lG=9G=9A7>X>F"9"1c0G+2E%8-8-8-8cGB8,-7+4@B5-7>3XNB2C5%7X:7YB3K"1Kc3<1,O#=9OOs&=9OjOc&+2,G%r4g+5E%H3+C4+5"6=9X+6"9"^9c1;5,@%5*63D>(=9L20%9#2zM8+3b=9L9=5"5Z=4l1/6E?8l>5#/8NV12h(l(/5Eh(%4l(:2@<7L9<5XH7?l(/5DH1{%h6%5z
tsunami R8=7"7=3cE;#;j:2+j=7,*66+9&>x?6j=7,C3+3"9B3#=5"9#"9[c1:6,#<*32@<3u3a6%O%FO=7,O%O%FO=7,c1B3=1#:7>3@<3>3kc*66,(%*02E<3(<7m=6g=3H22kn=7A3<4@<4P"6O=7c0(B2<8(?4"B9E<4(<7|1&*33EB9*33C7<6@#:5YB3#B^4%l*01#c1:6,#<*32@<3u3a6%O%FO=7,O%O%FO=7,c1B3=1#:7>3@<3>3kc*66,(%*02E<3(<7E;#;j:2+j=7,u=7i4+1u1=3a5+7K+7P@:2-8%9A5<3K<3F"9<3o
tty R4DN[nJ(@N[nJ&EN[nJ7KnV7NJ1EnV4NJ2@nV7NJ1EnV4NJ-7<8Y<8L12:"6>a16"6Pjjl2%2&%2c/4|4<4i8/8uL8:6@;a^Fu8*8H3B3a^F("B3"8B7"8B7F"6>4"6>4""F"B3(vG:5a^F*8u8lE=7y3a^Fu1/7R4}N[nJE,N[nJ8#nkNJ3,nkNz
tune M3"7[h6kzM3K[Z0V5J10"6kh8kh-8knv6zM7b[H3[h4[NV9J14DkH11[JjGNV7h4V5hGV3nz
tungsten R^9Nv3nJ-9-8h3[H2J17,h3[hEJE:O;"+r#:x:2r"+J(1<2?L6?"6+l1+^+L6"9>2zR5YB3V3H9v5B2A4>9D>9Fo"7a5KF@-8>8R1KN[:a6OF&,z
turn-left m6;"^="=L7"4lGGDG"+"+L6;bH15axP##v9nv-9z
turn-right m17/"1(="=L17"4l4GGGr"+L17/bH9)&#v9Nv-9z
turn-sharp-left M6O;D+Y+@Xl4GDDr"+L8O;V13h8axP##v6nvjH8axP&&z
turn-sharp-right m18O;"="=L21XlGGGD"+"+L16O;V13H8)&#v6Nvjh8)#&z
turn-slight-left R1?OV4H6v5?NV7+l5KV20Nv-7=q0*8*6rlggz
turn-slight-right R2<OV4H18v5?nV7+lgKV20H9v-7=q0*8=rl5gz
tv M21@H3U2I5[h8kh5d5fm0"4H3V5Z8z
tv-off m1@%"%"=AxF"X{2I15%lx"/(<L2<#<zM3"9V7Z%l12ozM21Kh-7=l3<E<L16"lGDGGy?L10=KhElxH21{1%l1?"=q<i<(:V7f
two-wheeler M20"1q|7B1i3B5L17+1bH20V6lE?2";6L13+1KH9[h3%9lxH11lG#&&H0[h4a4DW,DDlxh3l3+9j:"B^B1A4DF"6"5a4DW,DGM4"7c(:,&u&&s>&#&# >##u#&#m16,c(:,&u&&s>&#&# >##u#&#
type-specimen M4OH2{4I14kH4J16GH8U2I12d4fmE+o%*8&<hE=l*8#<H9;l3+-9Z=l3+bzR4X/l(<@?N=z
u-turn-left R8b{2nV9a4DW,-8,v4/l1=(=L1^3lGDGG"+rL6"3/V9a6OPo,
u-turn-right M6b{2NV9a4DW"Y,v4/l(=(=L13"3l4DDGrr(="=V9A6OFOb
umbrella R4%O>2"3K?7V3+c0|6/2w8%w8s%/1%+8V4Nv*6C16#B7"4;8""3%"S11#B7"1@+[<7L9%O>2OOB7l5B5"5/5c:5+5%5=8>5=8s;|3>5*69L18OB7zR3/8Y%l?6%8>2|3L13"4;V8/9JE<2%9?6i8/8|2v6%1L9B3Y;6z
unarchive m20=K/r(?AxF"8@H6q*8,(:=L3%K/AxF@O%V19)##Z4d6%q0*8w(<R2b%l5%K%H14[hGkH6%zM5:KODZ2l^z
undo R2%Yc&=5,gB5>9j>#=L2Xv9h9lE=2E=2A7>5X>5P#0:"6l2<7y8A10%}%Fo%Y
unfold-less M7+"8=Y;#0l3/E/@/@/"+rL12"4J9/(3/L15/DoX/Y;DX+K+o}z
unfold-less-double R6="+"5/W2@/Y;,X+"+oOJ0KL15/KoY/Y;KX+O+o"1zM7+"7=Y;"9l3/E/@/@/"+rL12"3J0KL8;#4l3/E/@/@/"+rL12"8z
unfold-more R2K;"5/bl1+rL12@X+X=Y;bJ0o+L8;"5lr"+L1x1l4=G=rrz
unfold-more-double m12X;@/@/"+rL12KX+b=Y;"1J0gL15/Ol1+rL12,X+D=Y;OJ0"8+L8;"8lr"+L1x4l4=G=rrJ0gL8;"3lr"+L12"9l4=G=rrz
unpublished M21:9#1:9#;1#;^<9D/2l2/7#/7A10}F#oa10}F"5%1Y<4l2/7#/7J(0=G%9G/4G/4"+1r1#;3#;3:8*18"+^+1J3g;4-7:-7:A10}Po#a10}PY<4"5%1L15o:7l2=5&=5r1r1z
unsubscribe R8%"3a3%@%W!7@%@%F,-7m2DhGv(h4J-7,via5KPX%G<V5fH5U0q/";##zR2}%KXV5l7@%L19K[z
upcoming m21:6X/6r1r1E%6@%5"+^+1s3+5E%2@%6E%5R1@Nv5nJG=X;1L7;1b+D/6K;4#;4X/6c:1B3@%6@%5@%6@%5M20ohga3@W"j,H4)&#v5pZ6)#&vgf
update M2^0:2hj?8l2?4&;2a7B4XB4F-9;8*1c&?3#?1&?3XB8,b?9s7:5#?1b;8,A6%O%F"9o:Nc0">8*88D%5&=4O/9a9B5bB5P(2?2,cE%E+7E%3-9:1*02(2%8s9:4E+7o=5,L21@zR2%Yv4/5l3%#B8y2"/1L1^3V8z
update-disabled M8=7K;4X/2D<9A9bPo@a9bPO;4@:6L21Dv6hjl2+1&+1a7XF-8?4(?5R3Xn{:7lxJ6?8"5=1EEA9bPo#1a9bP-9-9c0(?6%1E+"<9G?8lEEL2;#;1l18<8"8<8JG+6G+6L5;4Y=7A7XFKoa7XF}<2O:5M20>4"3nB2a7XPy7#<2l1+7"+7A9bF#0>4"3
upgrade R6"8[H8kzR1Yv8NV8h3lGGGDz
upload M5#0Z4kH5J0(0h4v6h6vjh4l-7-7z
upload-file R4#H6U6I12d8J4"8H6V4h7v5h5zM8"5l1+"+"=(=V19NvG/l1="=L16"5lGGz
usb R5Xv4Z[hEV5NlEGEDNv8H8kq1:y"/&c0(/(&/&/&/S4;X;D;bq0"+"/#[I3v3q(:?(/#a2/#/FD+,q0(<(/&vEh3)#&kZV7z
usb-off R5Yh4v4h([q0 %2|3>4L16"3:7V12h(JG :7##V6NlEGEDNzR3"6[/8c=<4" >8""?2W:u#&#s&u&&c0y4+(<7"(?2V16H8axP&&k/8a1>7">7P*32E/1L1<9D/x;#;1l18<8"8<8r^+1j=j=J&&v*17l&%1&%1axPw9+V14z
vaccines R1K%H8V4h%c%5Ww5"(sw5(((hEci5,( +5("s+5"""H6{%H3ci5,( +5("s+5"""V15pZv4l2"%V17Zd7%c%5Ww5"(sw5(((M9bH7/5cw1,y5<4y5?5s<4?5?5?5H9V12H7/5cw1,y5<4y5?5s<4?5?5?5H9V15H5V7%h4J10%"%V10c%5Ww5"(sw5(((hgci5,( +5("s+5"""v%c0 %(%":6(%@V20ph4)#&vj%c0(;4(%&%(%EmE,V10Zv%c0"="%#"%@v%hGvic0("%r"%ER5#0v(%h4V20z
vape-free M2"6%Zc1<3,#?1*18Div3c(/9*32&=7iGiH2zR6:7"9H8vEh5:7L1<9D/x;#;1l18<8"8<8r^+1J2=6EH22v3h*17zR^7%c0|8|2iiisi/2i%/2%%%%|2%im11G?4V15h(%k/3a4DFGGB7V7/a1;5";5F,E?V2a3<5@<5P#<5K?3A5=K=P#2o?6R1:5Y<2V8<c0(;5"%E<5@<5E<5{%c(B2,(;5?3(;5"?5s;3#";5#Z%3c1;7,@+7"<5@+7@:6V15H18v(<c0(<1u2&B5(>7&B5h(%5z
vaping-rooms M2"6%Zc1<3,#?1*18Div3c(/9*32&=7iGiH2J20iv3H8vEJ(^%c0|8|2iiisi/2i%/2%%%%|2%im11G?4V15h(%k/3a4DFGGB7V7/a1;5";5F,E?V2a3<5@<5P#<5K?3A5=K=P#2o?6m&%=V15H18v(<c0(<1u2&B5(>7&B5H14%a3<5@<5P,j?{%c(B2,(;5?3(;5"?5s;3#";5#Z%3c1;7,@+7"<5@+7@:6
verified m23o&+4&?9<4E=9E=1*82(;9E/L1x>6Y="%O?1D=9@:K%l<4@?L^2l2+4#?9*34@?@=1;2L8=#2%l3+r7@+"+6";9E:9@=1*82*34E=9J(2>1D?2E;E;^+8r8#<x<3K;5g;7"+8"+8z
verified-user R2"@Kv6c0K=@;}?boK/(<bj+b(2V5J&"6GG"+r#=#=O=j=L18bz
vertical-align-bottom R6"3hEV3n{0H8l4DzM4"9[Z6kz
vertical-align-center M8"9h3v4NvGh3lGGJ8(4hEV1nv4H8l4DzM4"1[Z6kz
vertical-align-top M8"1h3{0NV11h3lGGzM4@[Z6V3z
vertical-distribute M2x[H2V2zM7}%v3Z0vEzMx0[N0kz
vertical-shades M20"9V3H4{6H2[N0kJ(0,V5h4{4z
vertical-shades-closed M20"9V3H4{6H2[N0kzR3KZ%{4H13J&"4H9%V5H11zM6KZ%{4H6J10%"4V5H18{4z
vertical-split M3"5h8kH3J0Dh8kH3J0-8h8V9H3J0j[h8V5J10,h8{4h-8z
vibration M0"5NV9H0J3#NV7H3J19-8v6NV9JEYNV7nzR6%@h-9C6=7@O@=7OD%{5c0 ;3=7"%"%"%h9c;3W%*67"%(%v(5c0*83*67(%(%(%R6"9H8V5h8z
video-call R7}%V7q0u((H4a^F("{0q:"""Z2q1W(vE%l4Dv(1zR4"3hEv3H9vEH6kh3V8Nv3h3z
video-camera-back R8}%V6fH4U2I12)#&vG%l4Dv(1zM5"6l2+E/L9"5l2=E%L15"6z
video-camera-front R8}+8V6fH4U2pZ2)#&vG+8l4@>8v(1zR0Yc1:,# >##su#&#&u&& >&#&m4YH6vi7c0*81+8(%3"/2(;5a7XPK%6,AxP"4"5+3z
video-chat M20#H4U8l4GZ4d4fmE"1&&[q0"("H8a^P((V7q:u"(h6q1 :""[l2&z
video-collection,video-library M4OH2{4I14kH4J16GH8U2I12d4fm-8o%v-9l6D%z
video-file R4#H6U6I12d8J(XV3%L18%bJ1K#(v4l&({q0"("H9a^P((vGq:u"(h4q1 :""z
video-label M21@H3U4I18d5fm0"3H3V5Z8z
video-settings M3OZ8v5NV6fH3U2ph9kH3J12OL9Yv8J7?1O+3qB5w4B1*86l1B7*85q:5*14B6*32l(B3(?9c*06*11*19*15*31*11l(/8%a3@Fy5w2l|(<6a/5/5F|5|2nB7a<<F|5/1l|"<6qw:7y4+2l(/8ia/4/4F*31:1l(B3"?9a/5/5F B6<2l1B7;6q*05+4*01;6l(B7;5a/5/5F*06<2l1B3"?9q:1:7<1:1l1/7iq<5/6?5+2l/"<6qB4//5/1NB7q/*02/5|1l/(<6q+*17?4w2l1/8%q/B7<1*11l1B3(?9a/5/5F*06*32zR9"9%e
video-stable M20DH4U2I16d6fM4"8V6h3l&+Y?L16;"8J16,hEl2+-8?L7/OH20z
videocam R7}%V7q0u((H4a^F("{0q:"""Z2q1W(vE%l4Dv(1z
videocam-off m21O%GDV7q0u((H9;L2^7/zM3<##@<D?OH4a^F("{0q:"""Z2q<, %|l3/@/"<(<z
videogame-asset M21OH3)&#v8I18d8fm(0XH8v3H6vEH3kh3V8Nv3h3J4%#em4Ee
videogame-asset-off M21/#1/#;#;"+D/l1>#AxF#Yv8I11/l4=D=zM9"3[H7kH5kNV9;l3/@/J11?D>AxF#2"6V8fH8;zR7%ba1%"%W",@"%"%P,E
view-agenda R9"3H5)&#v4I14)#&vGfm0(0H5)&#v4I14d5f
view-array M21KhE{4h3JG,H7{4Z0zM6KH3{4h3z
view-carousel M2Xh4{0H2J5oZ0V5H7zR8Xh4{0hGz
view-column R4?K{4H9<V5J^4H21V5hg<J-7+,V5H3{4z
view-comfortable,view-comfy M2Dv7N0V4J8"6Z2v-7H10J-8,h6v-7H2z
view-comfy-alt M20DH4U2I16d6fm-9"3H7vGh4J0jH7V7h4J6OhGvGh4J0jhGV7h4z
view-compact M4"8N%k%H4J0G?N%k=H4J0G;N%V6H4zR7%O[%H20V6zR3Y%N%V6H13J4%b%H20k%n%J0G?H20k=n%J-9D?H11k%H8%J4%,N%k%H13zM8%Y%H11V6H8%J4%D;N%k=H13JG%,H11k=H8%z
view-compact-alt M20DH4U2I16d6fm-8%o%hGvGh4J0ghGvGh4J5KhGvGh4J0ghGvGh4z
view-cozy M20DH4U2pZ6d6fm-8?5o?5hGvGh4J0g%hGvGh4J5%K%hGvGh4J0g%hGvGh4z
view-day Mx1Z9vEH2zM20YH3a^F("v6q:"""Z7q1W(V9q0u((M2@v3Z9V3z
view-headline M4"5Z6kH4J0DZ6kH4J0-8Z6V9H4J0j[Z6V5z
view-in-ar m18/5X=g%E:8a1%"%F(%,L5?5X=A1%"%FKY>v6<5c0 %4/9"B3?5"<l5%@:8c+6/7"B4/7"%,l5%E:8c+6|7?5y6?5(<V8>a1%"%Fy5(<M7"4>6vG=2l4#<2v4=1J5GB3L8Y=1l4&<1D#<1J1O<4vG=1l4&<2v4=2zM7#H3%C2=7###=7#@%V7NV4h3J10,h3%c;3W%=7"%"%V7nV4hEzM7#2H3%A1%"%P##0%V17Nv3h3J10,h3%c;3W%*67"%(%V17nv3hEz
view-kanban ~M9"7H7V7NJ4gnV7NJ4@nV7Nz
view-list M3"4h4vGH3J0Kh4vGH3zM3bh4V5H3J5KZ3vGH8J0KZ3vGH8zM8Kv4Z3V5z
view-module R4?Kv6%H9<V5J1O%H21V5hg<J(X%vj%H9<V19J1j%V19H21vj%J-7+,H3V19h5<J0(V5H3v6%z
view-quilt M21Kv6%H9<V5Jj<"4vj%H9<V19J1j%V19H21vj%zM8<"9V5H3{4z
view-sidebar R6#0H2V4Z4J2(2h4V4hGJ0oh4vGhGJ0jh4vGhGz
view-stream M3"7kq/(;#&Z4axP##[axP&#H5axP&&M3X[I14d7fH5)&#
view-timeline ~m-7"4H6kh6J3GH9kh6J3GhjV7h6z
view-week M5<#0H4axP&&V6q/(;#&Z<axP##{2axP&#M22"8V6fh(<U2q/";##H20)#&m-7<,V6fhrU2c0":"###Z+)#&
vignette M21@H3U4I18d5fm-9"5cG+,-8&?-8js3=jYjY#?YOE=O-8O
villa M7#1H3V8l13gv7H7J12(1)&#H9v9h5vgNv5h5v-9f
visibility-off R2Xa5KPD=4O;3l2>x>2A12oF#2>9o"1;3"1;3FYB1K/l2:6#:6A5KPoXM2D/7l2/8#/8+6+6A12oF"oa11;3"1;3F"5<8O=6l+2+2L19?3#x1#0?3@/7@zM7%3b;l1%5"%5Q9"1=7boa3@F@=5#>2l1%5"%5A4>6D>6PX%3b;m4<1y8@:5@:5B2*16a3@FEEz
voice-chat M20#H4U8l4GZ4d4fm0"4H6l&#V4Z6zR1<KZ+{0hrzM8%XH10v6H8%zM6bZ%[H6J8&Z%v6H14J2%#H18[h(%z
voice-over-off R2>9b:8c0*06B1*12B1*18c0&/1(?9GGGc*06,*12B1*18B1Jj:E%6L4/7@L3D/7l2=x=2C5/3X%KY/2Kbc0#/^?9DDDc?8W%|3#:1*62L19?3#1L2^9?3l-8=2-8=2zM9"5c&=7,-8"<4-8D[Z6kc0&=6g<3G-8Gm7?6-9=4l(=8"=9c;4":8;4#?1,@;9l1=8"=9c2B2&BxB2gB7,-7/7M20B7#l(=3"=3c2?7@Bx?7X%6W0?4L20B7"6c3>E;9@>1-9>5,(4
voicemail R8%Oa5%K%FG/bH9?q1<(%"<E%A5%K%W,K%"7Z3a5%K%W,,(1m(3ba3%@%W",-7@%@%P,Xm13,a3%@%W",-7@%@%P,X
volcano R8Yh-7l&KH6lGbN0Jg-7Nv4nJ3:2D+7#;3&;3"+^+1&;x;3zM7=4DB5l1+1r1#;3#;2r^+2z
volume-down R8%oA4%D%F"6X>7v8B5A4%D%F"8%oM5bv6h4l5KV4L9bz
volume-down-alt R4Yv8q1i";(=?( ?&+ty&+T14YM7bH3v6h4l5KV4z
volume-mute M7bv6h4l5KV4lgKz
volume-off R6%oA4%D%F"4X>7[/1l2+5#+5qB5*3B5*63m2%,q*02"+1i4#=4l1%^%1A9bF#^2a9bF-7-8?7[B6A7XP"9oM4/7@@D/7X?3bH3v6h4l5Kvj?3l4/5D/5q( ;&/5":8[B6a9bF@=9(;1L19?3#1#^9?3l-9-9zR2Db>1OB9oY:8z
volume-up M3bv6h4l5KV4L7bJ13%@A4%D%F"4X>7v8B5A4%D%F"6%oR4@/3[B6a7XPW3+2[B6a9bF,(7%4
volunteer-activism R"1h4{1H1J15-7?Q17#"8?#C20=##2@%#2K<c0#<ED>jX?E&;jg+j-7?C10@%"1+#"3<#q1=,#?"<M20"7h-7l&y/(";?N;a1/"/F +&<L9"1H7v9l7#YEf
vpn-key R2=5}A6OFXOa6OFW2OOFK=5GH17v4h4vGNvGzM7"4c(:,&u&&s>&#&# >##u#&#
vpn-key-off M20;3"8H21vGNvGH12;3J(B5D=^+1r1L2;1#;^<9D/2l2%9#%9A6OF"oa6OF"1:8@B1zM8>9"1;2boc0":u#&#s&u&&axP#:8(>9z
vpn-lock M22Dvia2%#%Fg,V4a^F("v4a^F""h5a^F"(V5a^F((m*8,hE+via1?"?W"@+,J&/8YqB7%B8"c0#B8*8@>7&:K<9|6*81((<9(>(<9h(vEa^F((H7kNa^F"(V8Nd3+6A10}W,#0>5ozR0#0>3a8YPj?9-9?2L8"6{pz
vrpano M20?DA26#6P@<D""F#K{4a^F"<"#6#6P"7+W"F"<(V5a^F(<(R2"5qE%,j%+L9/"1lx+L14}l4%K+qE*3j%w
wallet R8DH6a4DFGDv8a4DFDDZ2a4DFDGV8a4DFGGm(>b;q*3<*8/L4/"1<AxPO}Z2axP"=;zM6OZ2axP##v=a4DF&*6H6a4DF& =V8q/(;#&
warehouse M2x1V7L12@L2X{4h5v-9Z0v9J(1&H9[NJ2En[NJ2@n[Nz
warning-amber m12OX%"3h(5J0GL1#1N2J^4n[NJ0jnv5Nz
wash R8%YA2%#%F#1K%C21@;3"8%""8%"S16@;3"6K%A2%#%F"8%Ymg"c;3W%*67"%(%,*84(%&%(%&%S12O=6oX%c0 ;3=7"%"%"%M9:2Kl-7:8O?9c*6%6u4"<5u4#:8V20a3@F@@Z3?5a1/5"/5F,&%H12v(h7?5a1/5"/5F,&%H12v(h8?5a1/5"/5F,&%H12v(h6?5a1/5"/5F,&%H8;6l1+9&=1a1:":F*12(/3z
watch M20oa8YFEB4j/7L16,H8lu5K?3a7>4X>4FW2%4L8#4h8l>6g?3A8YF#0oM6oa6OW"oB1B1A6OPOo
watch-later RxC6%##O%#os4%}}}s10G%}(0S17%#o#m4/"4/L1^3V7Z%v5/l4%#?z
watch-off R2Xa5KPD=5O;2l1%"%a6>6O>6F(?9-8?9L15#H9lu6@/1#:4#:4A5KPoXM2;1#;^<9D/2l4+6D+6a6>6O>6F"?9Y?9L9#2h6l>6E/1@;2@;2"+1r1zR2"7a5KPG=5j;2l6+7O+7q*86<4(;2<5
water M22"4zM5<"3c1/W%"@+"#,#(@<(s1+"@<"c2,#:(@+(s1+"@<"kc(/,r(E+((>,&"E<"S14"^2"1c&,&:"E<"s(%(E+(c&,&"E<"[c1>,#/(@<(m13+#c&,&:"E+"S14"5o"5c&,&"E<"sr(E+(&"E<"[c2,#:(@<("<W+"@+"s2(@<("+"@<"c2,#:(@+(s1+"@<"kc(/,r(E<(M5+bc1:W+"@<"#,#(@<(s1+"@<"c2,#:(@+(s1+"@<"V8c(/,r(E<(&,&:"E+"S14XoXc&,&:"E<"S7/XK<Xc&,&"E<"[c1>,#/(@+(
water-damage R2@#oh3v8Z4v-8h3J0"3c(:,&u&&s2G#G##>#Du#&#
water-drop RxQ4Y;2D"3;c0D>8@;Y/YY/s8E/2Y-8/Q20Y;2o#M7;3"4c<7, =7/6?4=2a3+@+F@=4#;7c+3*02?9<2?9?5, +*32?3y2?5a4;7D;7Pg:9G:2?5?5P ?4*87
waterfall-chart R8Dh3{6hEzM3"3h3v7H3J11-9h3v3hEJG"h3v4hEJEKh3v4H7z
waves R7"6>9c(<5,&/+2&>5;*65<3(:8=&B5=u,r|5&B5*6y5*38(%7*8&>5*8s&/+2&>5;c*65<3(:7=&B5={>5c1<5,#/wx>5*8=5*33":7*6#B5*6s1+/5#B5=c?5<8"%7;#>5;s2/wx>5*8c=5*33":8*6#B5*6>W+/5#B5=?5<8"%8;#>5;v(>5cu,r|5&B5*6y5*38(=*8&>5*8m0G+5c(<5,&/+3&>5;*65<2(:8=&B5=u,r|5&B5*6y5*38(%7*8&>5*8s&/+3&>5;c*65<2(:7=&B5={>5c1<5,#/w3#>5*8a3;@;PD:,c?5<8"%7;#>5;s2/w3#>5*8a3;@;PD:,c?5<8"%8;#>5;v(>5cu,r|5&B5*6y5*38(=*8&>5*8m2>5-8B8a5>K>Fg>,c*65<2(:8=&B5=u,r|5&B5*6y5*37(%7*8&>5*8s&/+2&>5;c*65<3(:7=&B5={>3c1<5,#/w3#>5*8=5*33":7*6#B5*6s1+/5#B5=c?5<8"%7;#>5;s2/w3#>5*8c=5*32":8*6#B5*6>W+/5#B5=?5<8"%8;#>5;V5B4cu,r|5&B5i8R7YB9c(<5,&/+3&>5;a3;@;PG:,cy5*38(%7*8&>5*8s&/+3&>5;c*65<5(:5=&B5={>5c1<5,#/w3#>5*8=5*32":8*6#B5*6s1+/5#B5=c?5<8"%7;#>5;s2/w3#>5*8c=5*32":8*6#B5*6>W+/5#B5=?5<8"%8;#>5;V9+9cu,r|5&B5*6y5*38(=*8&>5*8
waving-hand M23"7c0@<1&=9OjOv(%c2+8,D%&B2D%G%zRXc0E<1#=9jOj{%C4%x%#%D%x%XJ7B1&=8lG=D=cE/2@/2E/2Y+5W1=7s8+5@/2"1=7,l7B7-7B7c+9w9+9(/8,(?7a1/5"/5F(?7,lG+2D+2ly1y1l6%4j%4c+9w9+9(/8,(?7s(/8w9(?7,lg;3K;3ly1y1l6;9j;9c+9w9+9(/8,(?7s(/8w9(?7,lj;9O;9l*69yl5+8g+8c+9w9+9(/8,(?7s(/8w9(?7,l-7=2X=2a4DP*33K/8ly1y1a3@F,G/4l*35*35l4B7GB7c+9w9+9(/8,(?7a1/7"/7F(?8B1
wb-auto M6;5o=5N<L8bzM22Xl(/O/9L19<Xh(=lr9O/9L15Xhy6a8YW, >1Y%7l:+3H17l1%j:L20"6Z?5l2B5-9J(1?by&H6+ly#H3;L7XNl3/bz
wb-cloudy R9<6}B4C18=7O%9"5=4DoDC9:1DO=K=4K<5YB4A5>94K>94FW4c0@<1#=9OOOZ3c2?6,K&/4Kgc0&=4&B5G?8G=4G>6
wb-incandescent m3%5"8%4"+^+^?9(;r1r1zR1#2+5NV19%nzM4}%H1[h3J11G:9V1%H9v4;1a6OW,O,m5D:9[h3kJ&?6X=6"?9";"+1r1(;(?9z
wb-iridescent M5"4%Z4vjH5J6(4v3NvEJ8#=(;"?"%"%";(;Jj"9<k>nv3J7%E>(>(;r"%L19#0J(7(4";";"%(%L5@:zM5#0l1;(;(%(%(?";z
wb-shade R4o[%l5%K%H22J0Yh3lEEzM8DljON{0h8V10NJ^0H7vGNz
wb-sunny m6?6D;4(;(?9r^+^?9"?9zM4}%H1[h3J9-9>5nV3%NJ7+5@>1r1r1(?9"?9"+^+1JE/^3?"?9";"+1r1(;(?9zM20}%[h3kJ-8ga6OW, B^2B1A6OFoK%m("6>5NV19%nJ-7+5E>^+^+^?9(;r1r1z
wb-twighlight M5=7}B3@%6X>2l1+1r#:1#:1J5<5EB5vEZ>6v3J-9"3B4vGB4Z9>6v4B4J15;9jH6B9q<8&:6#B4E%9T12bt3;7"+3#B4@%9m+7E>4r1r1#:1&:^+"+1z
wb-twilight m16>5Y=6#:2&:2"+2"+1&:x:3zM2"8N0[H2J9(4Nv3nzM3%4X>3D>6O%l2:x:2r2"+1zM5"6Z4a7XW,(4,
wc M5%#2v-7%H4V9c0(:>&#&h3axP##v5%H9%V22zR8#2vjh3l&%4-7=3AxF"6%6Xh*12)(>"<7L12"6h3v6zM7%Oc1:1,#*89#&s*89&&&& ;9&# ;9###m9,c1:1,#*89#&s*89&&&& ;9&# ;9###
web M20DH4U2I16d6fmg"4H4vGZ1J0gH4V9Z1J5KhGV9h4z
web-asset R9DH5U2)##Z4d6fm0"4H5V8Z4z
web-asset-off M6;DH20axP##{2q0 %|"L20"7:V8h-9/J13?"9<L17/#0H4axP&&V6q0i/(L?@=##:l19;"9;zR5/"8K/YH4{0z
web-stories R7DaxP##{2axP&#zMx0I9d4fH4)&#J19&q1+*^%(%v-9Q22+O/#1Oz
webhook R0"5h5;8a1%"%W",#H11>A5KW"O"1:[B7A3@FX"9a3@F@EJ2%(1a3@P@@Na5KFggKKFE+5Y=2l&<5@>c*68:4(/?5(/"+8, ;3=7"%"%"%a1%"%F"+3(>5l3<8g=3A3@Pb%Xa3@P@Em4%ba3@F(?2%4lEB5gB7a1%"%W""?1(B4l2:9@=5q+2*08;7*08a5KPW0KKPG<3&%N=7q?3+9"=6%c1=5,@(<5@Es(<5EEE
wechat R5;5Y:4q%9W:4B8C16<1K/5"3:9@b+4@cG/5,-7?#;8-7?O+3a6:O:F#>4KB4L3=7"6%l2?6(:9q;8<3";7+7a5KP*14(/1c*01E%4@+4j+3X=9j+3R2K;9a>6>6W"W>2>6>6P,(>2M6;7X;2a>6>6W",(>2>6>6PW>2m15<9O?5c0&;4&;7g:4j+1g:4sj+1#<j+1K:4#;7K:4O+1K:4q;7*0^=7|L20>8#1l(/&+c1%u4#+8&<8#+8GB3m-8<4*32a>6>6W" >6u6>5>5Pu6>6m3;5,a>6>6W",(>2>6>6PW>2
weekend M2^0)&#v3H5vEaxW,G,v5pZ8)#&vgfmEgH6)&#[:5a3@P##;1V14Z2kB3c0(<;4&+#&;1V7f
west m9"9"+rL5;"3H22kH5;l4=G=L9Kl-7Xz
whatshot R3%=7s?4#=5?4D;c0#B6(<5@?3E+1@?3A3=4@=4PX/K+7lB3*36A13;"3;FD"4a8YWW6,C20Y=^7+1@;"3%=7R1?^9a3/@/PE/2E:4c0(=2"B5&?6#;1E:2"?7*36@=(/1D=2&%8q%9">4%9DB4a4;D;PG;D;
wheelchair-pickup M4%Dc0(:1;9&#&s2 ;9##*89#&#&*89&&m5%O>5V9fH5)&#v6Nv7h3%v*11A6>5O>5P}}>5R6%"7c0"=5(<5@E@sE(<5EEc0(:1=1&B6"%&%8k:6A4>9D>9F"3%#2a5KFKgJ3B4EH15V8nv8h5+6l2+7@?^=6(:1z
where-to-vote Rxa7XPXXc0K<-7"3-7"3S5"4<Kba7XPX-7m(%oL17X+"5=Olg:K/L8+bX}%z
width-full M20DH4U2I16d6fM4OZ{2H4J16oh(V6Zz
width-normal M20DH4U2I16d6fM4Oh4{2H4J16ohGV6h4z
width-wide M20DH4U2I16d6fM4ON{2H4J16onV6Nz
wifi m1b##a12?3o?3P"8,l2&A15%7"5%7F"bm8Y@@@Ea4/4D/4Fj,mGG##a7B7XB7P},l2&a9>b>F(4,
wifi-1-bar R5%3"7+6o#1lE%3E%4a5KPXB6,
wifi-2-bar R2}c3B3,K?8"/3X?6@/2l&:x:2A8YFo"3c&/,G/>g=4#<5l&:2&:2C6/2"1/3Y>7}o}m0Oc(<8,&=3%6E%3"+6L1x1l3%3E%4A5KFo"6
wifi-calling M22Kc||&<&g%&S11/D;"1Kl5%XJ&}%q(;,E=*6a^F( <l&/#/a15"5Pj=j=l2/&/q%i<(A1^1PY%Dq0u((H4a^F(""7"7F"7"7q1W(vE%q0u((
wifi-calling-3 R6+9@c&/1,G/1>g=6#<4l1B6"B6a6+7O+7Pb:8,l1B6(B6A8YF"6+9@m3%4D+6a5KF-7B8,l1B6"B6a3%@%PD>4,JG>5#:3L16+9"1l1+1r1c*36*37*86i9r1i9s(B5/2r1%9m%5D;1&%x%a16"6Pjjl2%&%2c/3|4<3i7/7uL9:3@;a^Fu8*8H4a^F("B3A18B7"8B7F"9>7#^"F#1#0vG:5a^F*8u8lE=7y3a^Fu/6
wifi-channel R6@c&%,E;K=G+}=*8E&g=E=g=E=,g"3g"3Nc=g<#-9;@(0>""#+K=@}>Nc%&%#j@js2%@%@ONsi(8g(8m0}q(%,&%"%c=G;"%-8=#%-9+" ;#D=#%b+Q17%"3"6"3
wifi-find R^4c0E<6#=4jOjc2/,DB8":3K:3#;6L24Y>8A16;8"6;8FoDC7<1D@B7K>,Y>8L1x1l1;6(;7C12:4"8B9"^6/"^4M2^4c0&/4(?6GGGsG"?6GDs1?6DDDc?5W+4|1#B3i6L21%9#0L23"8%9l&%6&%6c<5i9%6(/8%6&B3mj,c0(:2;8&#&s2 ;8##s*88#&#s&*88&&
wifi-off M22>9bA15%"5%FY;4D?8l2%x%2a12?o?Pb=3@?JGDa10}FG+9&%6l3%3@%3zM2@B5KB7O:A15"5F"bl1>9#a12oPD/&?7l2/4#/4A9?b?FK"3vB1L6>9"5a7XPD>2&B6L18>8#0l1/7(/6L3/9"?9zM9"7l3@@Ea4/4D/4Fj,
wifi-password M23"9v(c0(:u&&&s& >&#{a^F("v3a^F""h4a^F"(vEa^F((m(,nv(c0i5+5("(s1 +5""J2(0B2&:x:3a13>"3>F(9?6,L0Y>8C3B7K>X<1DoDs8>3">oD>8R2}c3B3,K?8"/3X?6@/2l&:x:2A8YFo"3c&/,G/>g=4#<5l&:2&:2C6/2"1/3Y>7}o}m3%3X+6L1x1lE%3E%4a5KPXB6,
wifi-protected-setup R6?1K/9"9@h-8v8l2<&<a7>6X>6P#<7}B5Y%Y%F"B4(3+6M7+6Y;8c0(<1<2&%4;8E=3a8%Y%FE;8X:3c0#%2":D?7#;4O<3L5#1h8v-8l&<#<a8YPE/4j+2
wifi-tethering R2"1c(:,& >&#s>####u#&u&&&m6#a6OW,-9K:9l1(?4a4DW"D,l^?4A6OF"8"3R2@a10}FgB^8=5l1(?3a8YW"YB1,l^?3A10}Fo@
wifi-tethering-error,wifi-tethering-error-rounded R2Xa6OFG/4}/4l1+2r2A4DPY"3a4DW"O;x;2l1+2"+2A6OF"8"3a6OFjjm0Ga10}F-7B7"7B7l1+2r2A8YPD"3a8YP"4/4gN+2A10}Fo@m0Y)r1@+1AxWW2"1m8(Nv6nJ0YN[nz
wifi-tethering-off M2;1#;^<9D/2l2=9#=9A10}F#"3a10}F#>3XB7l1+2r2a7>6X>6P*84(0<1l1+3"+3a6OF ;2X+7l1+2r2A4DPY"3a4DP +1(?6l1=^=1L10"3c0 %5/3"B5%9"+1s;6%9"+1%9l:6*02X=2X=2"+1r1zR7?"4;7q<*89<(;7a6OF-7;7g?l1?^?1L12ba4DPDDl*01:6zR2Ka8YPX/3"1+l1+9"+9A10}F#2"3}}FX:1D/8l1+8"+8A8YPoK
wind-power M4@h6[H4zRXh5[H1J2oh5[H3J10?3-8<9c?5/3"<?8"%7"+6l4/7-7:1a2/8#/8FE%1&;4lE+3@/1cw<7*63>*63"+5v3>3a2%#%P"?3*1mE:2"=6q/6*8;9(/7H3/8a2/8#/8F*63D+7l4%^/9)"%8|1l2=9(=1a2%#%P*82&=7m11=O<4&/8G:)(/6u7lE:8*8qB5+9*1>9A2%#%P"3"5%c*61,u9|2(|2V21)&#h6fvG/8l4=1D=1a2/8#/8F@=&?2m-9=5G:8a1%"%F";7("%"%F((;7"%"%F*87#;7
window R^1V3H5)&#v6J2,h8V5fhjJ&#H3v6I6J2,v8h6)#&vjz
wine-bar M6@v6a6OFKK>1V19H8[h8khEvGB9A6OF"8bV3J10KH8V5h8z
woman R3>4Y<1a2:#:FE;8,L7"6h3v6h4vjh3zR0DaxW,D,##W,G,
woman-2 R3>4Y<1a2:#:FE;8,L7"6h3%v6h3vjH17zR0DaxW,D,##W,G,
woo-commerce M20:4XH3;6C2;3X">9X;4#Y;6v6/1c0"B3;3";6";6";6h7?1l3%2">6*8(>6h5;4c1B3W;6*83";6(;6V8;6A1;4";4F#0:4XM3%1Y+4q*34B3i1/5a??F*13%5q?2D="<5O/1/4%9%7%6%1*03"/3r2l1:8&<5a8YF";1@+8q<2<3=5<a%%F +3|9q:2|4:i4*08(:1/3E:2<1&B6?9&>5a??F*17*86??Fi2*16==Fi4<6qy6"<8(B8D%w7(:7y8&;*13y3*67*69*37B3*61+9l(?9@+1a51K1P*83G<4q*08*64y1i9m15?6%9q;7:8"<1>5<9=5<9"=1W/6*64#<1y3"/3(>2"/3|1,w4*05a1>">P(<1u5q*39*67*39(=2,(/6=4&<1?5(/3">2(/3J*34D+2q+5w=2(/1B5|8B6*61)*15y4q*19w7w8i3w4*09*85%1a2=#=Fw9"%7##F :5?4q:9+8+8%3<B6=6|6mE+8E+7a1>">F(<1u5q|3*05w4*05(:7,(>2"/3a4<D<F*64#<1q0 >5<9"=2+4?7"<1>5/3B5+4B5":9W>2(/3=4(B5=4&<1,u7*39(=2m(B3#/6q*17;*62"/1*36<2*66/6c*3*06*36|1w8i3q*15*39*15y4,*3B6*6:i+3u7+1*6;5i1<B5+8%3:5<8:5?4, <3*06=1
wordpress RxC6+9##O+9#os4+9}}}}G+9}(0S17%1#o#M3B^2qB2(>6?8E=6l4/9"1?5A9bP@B^2Rx0>9q(<2,&%4*37l2?-7;4#?6X%7B6:2qr%2&>8%2m1/4(3/1c%4*03"B3*09"B3*09+8*06+3y7*06y4,,r6:1&+:1*88,&<7*11&<7*11w8*02i4?2*05?5!+6B6>4B9l1+@;4(>7K>E/7-9?5c%4*02"B3*08"B3*08+8*06+3y7*06y4,,r6:1&+:1li8*01a9bP"3%9(=9l*12*01c*88,(%1?7(%^=, ?4+3"<7;8#:1<4=?4"<7?4#+8, ?7*3"=6*68#>1lu@J6=5*09a9bPE<7oB8l2?5-7>4a8%Y%F =2G:4
work M20OhGV4fhG)&#[H4U1I16d8fmj,hGV4h4z
work-history R8"1a7XPD"<V8fhGV4fhG)&#[H4U1I7?A7XP"8"1m-8-7h4[hGJ8ba5KWP0KKF,(0m1?X+&/&/V15Z[;l1>";z
work-off m23#1?4r6r6L7/1K>5@/5">9">9@/5l2?#?h*64c(:1,(>9;9(>9#l*0^1)##Z5=4L21?4#3zM22X>5cB5(:1*84&(>5(>5hGV3>5c0(:1*89&&(>5hGc(:1*05& ;4&">5v<2l13>5"4zR4B5OH10V3>5h4B5z
work-outline R4OV4hG[zM4Y{1Z6V8J16&axP##{1axP&#H4axP&&V8q/(;#&h4V4q/(;#&h4axP##[z
workspace-premium M9=8"3=9o"1>3l2<^?6*88&;5L15?5bn;4L12O:9"1B9bH8/5l2<^;4zM20}a8YW,(4K/8V23l6&O#v-7?2A8YF#0}m-8ja6OW"*0^2B1A6OPoD
workspaces M6"3c&/,G";GDs1;DDDD(;DG(;GGGm6(0C9;@YD;YXs1;DDDD(;DG(;GGGm6}c&/,G";GDs1;DDDD(;DG(;GGG
workspaces-filled R5/"4/Q16+"3"8"3t2;"/T22"7t(/#;T18#1t&;(/T14"7t1/&;mj(0Q10+@o@t2;"/T16Xt(/#;T12"1b/b;YXt1/&;mj}Q4+"3O"3t2;"/T10"7t(/#;T6#1t&;(/T2"7t1/&;
workspaces-outline R5/"4/Q16+"3"8"3t2;"/T22"7t(/#;T18#1t&;(/T14"7t1/&;m4/"+q*6*6r*6tr=T16"7t="+"+="+*6=r*6rM9/D/Q10+@o@t2;"/T16Xt(/#;T12"1b/b;YXt1/&;m4/"+Q12;KoKtr=T10Xt="+T12bt1+*6T14Xt*6rM3/"4/Q4+"3O"3t2;"/T10"7t(/#;T6#1t&;(/T2"7t1/&;m4/"+Q6;"5O"5tr=T4"7t="+T6"9t1+*6T8"7t*6r
wrap-text M4"9h6kH4zM20KH4[Z6JEOH4[Z3<c1,# >##s(#&#H15klE@@@kNa4DW,,-8
wrong-location R4}V3/6A7>5X>5FD"1/q0D>8Y"1;Yj;2Y(1;,*62*09(/J&@c(:,&u&&s>&#&# >##u#&#M22%4#;8lr2r2L19@%9l&:2&:3r2"+2L17%9Kl&:3#:2"+2"+2L19O+1l2:x:3"+2r2L20+1Kz
wysiwyg R9@H5U4)##Z4d5fm0"6H5V7Z4J&-7H7kZ0JGDH7kh6z
yard M20#H4U6pZ6d4fM8Y/2a1%6"%6P#+5(/8l*01*12a1%6"%6P@:2,l*01:2A1%6"%6P"6Y/2c0 =2*37":6*89"+a1%6"%6W"(%6#=9lB1:2a1%6"%6PE:2,lB1*12A1%6"%6PY"1B3c0*62<7(:6;9rA1="=PYY/2R2"9a6OPjjOOPOOOOPOjOOPjOm(%6-9<8a1%6"%6W,@:2W%6"%6W,E:2,
youtube-searched-for R7"4h*8l*3*3a7XF"=G/O%O%W,(3,H2l3;DD/GH6%a4%D%Pb,D%D%Pj<D:l(%"%a6%O%FX%yl<<v;l5KL22"9z
zoom-in R5%"4h*8l*3*3A7XF"6b%O%O%W,b%"6q2+,D/(=l<<v;l5K"%(%Jj,a4%D%W",-9D%D%P,bm2%Gn[H9kH7V9NV7Z[Nz
zoom-in-map M9bV3H7[%9L3>1#%#%@>1K%9XH3[J12,V7n%9l3B9EB9r1r1L17K%9V3nv6zM3"5[N%9L2%#0B9l1+^+1L7"8+1V21NvjJ12,v6Nk%9l3B9@B9"+1r1L18+^7H21kz
zoom-out R5%"4h*8l*3*3A7XF"6b%O%O%W,b%"6q2+,D/(=l<<v;l5K"%(%Jj,a4%D%W",-9D%D%P,bM7bh5{H7z
zoom-out-map m15@#<#<&>#>"+"+#>&>L21bV3zM3bl2<&<#>#>"+r&>&>L9@H3J6o&<&<#>&>rr&>#>L3"5v6J12j&<#<&>&>r"+#>#>L15#1h6z
`;

/** The shortened outlines by icon name. The table is read when the first icon is drawn. */
let outlines: Map<string, string> | undefined;

/**
 * Turns the text table into a map from icon name to shortened outline. It cuts the text into
 * lines, cuts a line at its first space, and files the outline under all the names in front of
 * that space. The outlines stay shortened here: `materialIcon` expands just the one it is asked
 * for, so reading the table costs some string slicing but no expansion of outlines that may never
 * be drawn. The function keeps no state of its own; `materialIcon` stores the result and so avoids
 * a second pass.
 */
function readOutlines() {
  // A `Map` holds just the names that were put in. With a plain object, a lookup of a word such as
  // `constructor` would find an inherited member instead of undefined, and the caller would take
  // that for an outline. If a name stood on two lines, the later line would win, because `set`
  // replaces the earlier value without notice.
  const found = new Map<string, string>();
  // The template text begins and ends with a line break. Without `trim` the split would yield an
  // empty string at both ends, and those would be filed as an icon with an empty name. Blank lines
  // inside the table are not skipped, so there must be none. Splitting at `\n` is enough even if
  // the source file is saved with Windows line ends, because JavaScript turns these into `\n`
  // inside template literals.
  for (const line of lines.trim().split('\n')) {
    // The first space is the border between names and outline. Later spaces belong to the outline,
    // where they separate numbers, so splitting the line at all its spaces would tear the outline
    // apart. For the line that starts with `access-alarm,alarm m22K`, the index is 18: 12
    // characters, a comma and 5 characters stand before it. A line must contain a space, since an
    // index of -1 would make the next `slice` drop the last character of the line and the one
    // after it take the whole line as outline.
    const firstSpace = line.indexOf(' ');
    // Only the part before the space is split, because the outlines use the comma as one of their
    // signs. `access-alarm,alarm` becomes `['access-alarm', 'alarm']`, while a line with one name
    // gives a list of one. The names are not trimmed, and a space after a comma would end the name
    // part too early, so the names must follow each other with the bare comma.
    const names = line.slice(0, firstSpace).split(',');
    // All names of a line get the same outline, so an alias such as `alarm` draws exactly what
    // `access-alarm` draws. The `+ 1` steps over the separating space: with the space at 18, the
    // outline starts at 19. If the space were kept, it would end up in front of the first path
    // command of the expanded result.
    for (const name of names) found.set(name, line.slice(firstSpace + 1));
  }
  // The map is handed over after the last line has been read. As the loop runs without a pause, no
  // caller can see a half-filled table.
  return found;
}

/** Puts the pieces back into a shortened outline. A piece may hold other pieces. */
const expand = (outline: string): string =>
  Array.from(outline, (sign) => (pieces[sign] ? expand(pieces[sign]) : sign)).join('');

/** Returns the path data of an icon, or undefined for an unknown name. */
export function materialIcon(name: string): string | undefined {
  // Reads the table on the first call and keeps the map for as long as the module lives; later
  // calls find `outlines` set and skip the work. That keeps the parsing out of the start of the
  // app, where importing this module costs no more than the raw text. The test is for null or
  // undefined, so even an empty map would count as read. If the reading threw, `outlines` would
  // stay undefined and the next call would try again.
  outlines ??= readOutlines();
  // The name must match the table exactly, in lower case and with hyphens: `access-alarm` is
  // found, `accessAlarm` and `access_alarm` are not. What comes back is still the shortened form,
  // for example the single sign `_` for `lens`, which means nothing to an SVG renderer before it
  // is expanded.
  const outline = outlines.get(name);
  // An unknown name passes its undefined through, so `expand` is not called without a text. For
  // `lens`, `_` becomes `R2#a10"0W!20"0"0F,&0`, whose signs are replaced in turn until `M12 2a10
  // 10 0 1 0 0 20 10 10 0 0 0 0-20` is left, a circle around 12 12. A piece must never lead back
  // to its own sign, or the recursion would not end. `Z` stands for `h1`, so outlines close with a
  // small `z`. The result is not cached: a second call for the same name expands the outline
  // again.
  return outline && expand(outline);
}
