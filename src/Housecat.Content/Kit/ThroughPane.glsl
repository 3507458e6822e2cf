// For panes that show a place behind them: a window's garden, a mirror's room.
#include "Common.glsl"

#ifdef VERTEX
// The line of sight to a point of the pane, in metres to the right, up and inwards.
vec3 sightThrough(vec3 world, vec3 inwards) {
    vec3 sight = world - cameraPosition;
    return vec3(dot(sight, vec3(inwards.z, 0.0, -inwards.x)), sight.y, dot(sight, inwards));
}
#endif
