// How much of the sun reaches a place.
in vec3 shadowAt;
uniform sampler2DShadow farShadow;
uniform sampler2DShadow nearShadow;
uniform vec3 nearScale;    // from the wide map into the near one
uniform vec3 nearShift;
uniform vec4 texel;        // of the near and of the wide map, bias of both

#if defined(LAVISH) && !defined(POLISHED)
#define TOWN
in vec3 townAt;
uniform sampler2DShadow townShadow;    // of all that stands still, coarse and wide
uniform vec3 high;         // a tree's height on the way to the sun, half the edge of what is higher, and half any other edge in the near map
#endif

#ifdef SHADOWS
float soft(sampler2DShadow map, vec3 at, float size)
{
#if SHADOWS == 1
    return texture(map, at);
#else
    // Each answer is already a blend of 2 x 2 pixels; a tilted square of four makes a round, soft edge.
    return 0.25 * (texture(map, at + vec3(0.45, 1.15, 0) * size) + texture(map, at + vec3(-1.15, 0.45, 0) * size)
                 + texture(map, at + vec3(-0.45, -1.15, 0) * size) + texture(map, at + vec3(1.15, -0.45, 0) * size));
#endif
}
#endif

#if defined(TOWN) && defined(SHADOWS)
// Only on an edge it looks at more places.
float softer(sampler2DShadow map, vec3 at, float size)
{
    float share = soft(map, at, size);
    return share > 0 && share < 1 ? 0.5 * (share + soft(map, at, size * 0.5)) : share;
}

// The sun is no point: what is thrown from high above has a wide, soft edge.
float softened(float share)
{
    float left = softer(farShadow, shadowAt - vec3(0, 0, high.x), high.y), blend = smoothstep(0.0, 0.3, 1 - left);
    // A tree on a roof has no edge below that roof: its map knows only what the sun meets first.
    if (blend > 0) left = min(left, softer(farShadow, shadowAt - vec3(0, 0, high.x * 0.1), high.y));
    return mix(share, left, blend);
}
#endif

float sunShare()
{
#ifdef SHADOWS
    vec3 near = shadowAt * nearScale + nearShift;
    bool isNear = all(lessThan(abs(near - 0.5), vec3(0.49)));
#ifdef TOWN
    float share = isNear ? softer(nearShadow, near - vec3(0, 0, texel.z), high.z) : 1;
#else
    float share = isNear ? soft(nearShadow, near - vec3(0, 0, texel.z), texel.x) : 1;
#endif
#ifdef NEAR_HOLDS_ALL
#ifdef TOWN
    if (isNear) return softened(share);
#else
    if (isNear) return share;
#endif
#endif
    vec2 edge = abs(shadowAt.xy - 0.5);
    float beyond = smoothstep(0.45, 0.5, max(edge.x, edge.y));
#ifdef TOWN
    vec2 rim = abs(townAt.xy - 0.5);
    float distant = beyond > 0 ? max(texture(townShadow, townAt - vec3(0, 0, 0.0012)), smoothstep(0.44, 0.5, max(rim.x, rim.y))) : 1;
    return min(share, beyond < 1 ? mix(softened(soft(farShadow, shadowAt - vec3(0, 0, texel.w), texel.y)), distant, beyond) : distant);
#else
    return min(share, max(soft(farShadow, shadowAt - vec3(0, 0, texel.w), texel.y), beyond));
#endif
#else
    return 1.0;
#endif
}
