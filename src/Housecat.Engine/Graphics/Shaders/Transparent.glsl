// The render state of something see-through and two-sided.
#pragma queue 3000
#pragma default _SrcBlend SourceAlpha
#pragma default _DstBlend OneMinusSourceAlpha
#pragma default _AlphaSrcBlend One
#pragma default _AlphaDstBlend OneMinusSourceAlpha
#pragma default _ZWrite 0
#pragma default _Cull Off
