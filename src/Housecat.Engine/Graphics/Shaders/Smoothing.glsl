// What smoothing reads: the scene's picture, which may be smaller than the screen, in its own pixels.
uniform vec2 pictureSize;

vec2 place() {
#ifdef STRETCHED
    return gl_FragCoord.xy * pictureSize * targetSize.zw;
#else
    return gl_FragCoord.xy;
#endif
}

// Beyond the picture lie remains of a larger one.
vec3 colourAt(vec2 at) {
    return textureLod(_BaseMap, min(at, pictureSize - 0.5) / vec2(textureSize(_BaseMap, 0)), 0.0).rgb;
}

// Of a single texel: without a graphics card a filtered one takes four times as long to read.
float brightness(int x, int y) { return texelFetch(_BaseMap, ivec2(x, y), 0).g; }
