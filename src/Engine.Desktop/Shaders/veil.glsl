#include "noise.glsl"
// Thin clouds far above, combed by the wind. They take their colour from the horizon, so a low sun sets them alight.
uniform float wind;        // how far it has carried them

float thickness(vec2 p)
{
    p += 0.5 * vec2(cloud(p * 0.9), cloud(p * 0.9 + 7));
    vec2 q = p * vec2(0.55, 1.7);
    float thick = 0.5 * cloud(q) + 0.27 * cloud(q * 2.1 + 3) + 0.15 * cloud(q * vec2(4.1, 5.3) + 9) + 0.08 * cloud(q * vec2(8.3, 13) + 1);
    return smoothstep(0.48, 0.90, thick * (0.72 + 0.56 * cloud(p * 0.33 + 4)));
}

// Seen along the wind, strands would run down to the horizon like rain: low ones lie across the look there.
float combed(vec2 high, float across)
{
    float thick = across < 1 ? thickness(high) : 0;
    return across > 0 ? mix(thick, thickness(high.yx + 8), across) : thick;
}

// Light, and how much of the sky it hides.
vec4 veil(vec3 look)
{
    if (look.y <= 0.02) return vec4(0);
    vec2 high = look.xz / (look.y + 0.10) * 1.3 + vec2(wind, 0);
    float across = smoothstep(0.4, 0.6, look.x * look.x / dot(look.xz, look.xz)) * smoothstep(0.5, 0.3, look.y);
    float thick = combed(high, across), beyond = combed(high + normalize(toSun.xz) * 0.12, across);
    float edge = clamp(0.5 + (thick - beyond) * 1.2, 0, 1), isHigh = smoothstep(0.15, 0.6, toSun.y);
    vec3 glow = skyColour(0);
    glow = mix(glow, dot(glow, vec3(0.4, 0.4, 0.2)) * mix(vec3(1), vec3(0.85, 0.9, 1.4), night), 0.6 * isHigh) * (1 - 0.5 * isHigh * night);
    glow = glow * mix(0.8, 1.25, edge) + sunLight * (0.06 + 0.5 * pow(max(dot(look, toSun), 0), 6)) * edge;
    return vec4(glow, thick * 0.75 * smoothstep(0.02, 0.2, look.y));
}
