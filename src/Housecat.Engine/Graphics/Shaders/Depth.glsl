// How far away the opaque things are that a see-through one covers, while the pipeline keeps a depth texture. It takes
// the copy, which is dear, only when a shader in view includes this file.
#include "Common.glsl"

#ifdef FRAGMENT
uniform sampler2D cameraDepth;

// Metres ahead of the camera.
float sceneDepth(vec2 uv) {
    float z = texture(cameraDepth, uv * targetSize.xy / vec2(textureSize(cameraDepth, 0))).r;
    return cameraRange.x * cameraRange.y / (cameraRange.y - z * (cameraRange.y - cameraRange.x));
}
#endif
