const float headroom = 0.04; // of the way to the eyes

// A highlight's depth is tested as if it were that much nearer to the eyes, on the same spot of the picture: what the thing lies on or
// leans against then can't cut the line around it, but what stands before it hides the line. The nearer the eyes, the thinner the line,
// and so the less room it needs.
vec3 inFront(vec3 world, float share) { return mix(world, cameraPosition, share); }
