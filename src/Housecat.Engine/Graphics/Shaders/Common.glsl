// What every shader starts from. A shader is compiled twice, with VERTEX and with FRAGMENT defined, and once more
// for each set of keywords that a material enables; INSTANCED is defined for instanced draws.
//
//   VARYING vec2 uv;                        passes a value from one stage to the next
//   uniform vec4 _Tint = vec4(1, 0, 0, 1);  a property and its default (plain numbers only)
//   OPTIONAL uniform float _Rim = 0.16;     a constant wherever it isn't set: numbers are dear to look up for each pixel
//   uniform vec4 _BaseMap_ST;               a texture's tiling and offset, for tile()
//   #pragma default _Mask black             another default: numbers, or white (as unset), black, transparent, flat
//   #pragma default _Cull Off               render state, by the names of ShaderProperties and their enumerations
//   #pragma queue 3000                      the default render queue
//   #pragma stencil_reference _Group        takes the stencil reference from a property other than _StencilRef
//
// HAS_BaseMap is defined while that texture differs from its default, and so for any property that a shader asks after,
// since sampling is dear. What changes in play had better be neither asked after nor optional: each answer is a variant
// to compile.
// A value comes from the renderer's property block, else the material, else the globals, else the default.
// Colours are used as they are authored, without gamma conversion.

uniform mat4 objectToWorld;
uniform mat4 worldToClip;
uniform mat4 worldToView; // x right, y up, z ahead
uniform vec3 cameraPosition;
uniform vec2 cameraRange; // near and far plane
uniform vec4 targetSize; // width, height and their inverses
uniform float time; // game seconds

// The opacity of letters and pictures, which smoothing then leaves alone: see Material.
const float OPACITY_OF_PRINT = 254.0 / 255.0;

vec2 tile(vec2 uv, vec4 tiling) { return uv * tiling.xy + tiling.zw; }

#ifdef VERTEX
#define VARYING out

layout(location = 0) in vec3 inPosition;
layout(location = 1) in vec3 inNormal;
layout(location = 2) in vec4 inTangent;
layout(location = 3) in vec4 inColour; // white when the mesh has none
layout(location = 4) in vec4 inUv0;
layout(location = 5) in vec4 inUv1;
layout(location = 6) in vec4 inUv2;
layout(location = 7) in vec4 inUv3;

#ifdef INSTANCED
layout(location = 8) in mat4 instanceMatrix;
layout(location = 14) in vec4 instanceColour;
mat4 modelMatrix() { return objectToWorld * instanceMatrix; }
vec4 vertexColour() { return inColour * instanceColour; }
#else
mat4 modelMatrix() { return objectToWorld; }
vec4 vertexColour() { return inColour; }
#endif

vec3 toWorld(vec3 position) { return (modelMatrix() * vec4(position, 1.0)).xyz; }

// Dividing by the squared scale keeps normals upright on stretched objects.
vec3 normalToWorld(vec3 normal) {
    mat3 m = mat3(modelMatrix());
    return normalize(m * (normal / max(vec3(dot(m[0], m[0]), dot(m[1], m[1]), dot(m[2], m[2])), 1e-12)));
}

vec4 toClip(vec3 world) { return worldToClip * vec4(world, 1.0); }

// Lays a mesh out flat over the target by its texture coordinates: for blits, and for painting on a surface.
vec4 textureSpace(vec2 uv) { return vec4(uv * 2.0 - 1.0, 0.0, 1.0); }
#endif

#ifdef FRAGMENT
#define VARYING in

out vec4 outColour;

vec2 screenUv() { return gl_FragCoord.xy * targetSize.zw; }
#endif
