const float headroom = 0.1; // metres

// A highlight's depth is tested as if it were that much nearer to the eyes, on the same spot of the picture: what the thing lies on or
// leans against then can't cut the line around it, but whoever stands before it hides the line.
vec3 inFront(vec3 world, float distance) {
    vec3 towardsEyes = cameraPosition - world;
    return world + towardsEyes * min(distance / max(length(towardsEyes), 1e-4), 0.5);
}
