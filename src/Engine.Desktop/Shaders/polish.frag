#include "sun.glsl"
in vec4 paint;
in vec3 surface;
in vec3 away;
in vec3 grain;
in vec2 onVinyl;
flat in vec4 coating;
flat in float gloss;
in vec4 lampAt;
out vec4 result;

uniform sampler2D lamps;
uniform sampler2D vinyl;
uniform vec4 vinylTint;
uniform float mirrors;     // a floor's share of what is seen in it
#ifdef LAVISH
uniform float shines;      // 1 where the last channel tells how much a pixel shines
#endif
#ifdef GLOSSY
uniform sampler2D room;    // all that lies around, from a place in its middle
uniform float hasRoom;
#endif

#ifdef GLOSSY
const float Levels = 6;    // of the room's picture, each half as sharp

// Folds a direction into a square, with the sky in its middle.
vec2 onRoom(vec3 way)
{
    way /= abs(way.x) + abs(way.y) + abs(way.z);
    vec2 at = way.y >= 0 ? way.xz : (1 - abs(way.zx)) * vec2(way.x >= 0 ? 1 : -1, way.z >= 0 ? 1 : -1);
    return at * 0.5 + 0.5;
}

vec3 around(vec3 way, float rough)
{
    if (hasRoom > 0) return textureLod(room, onRoom(way), rough * Levels).rgb;
    vec3 sky = way.y > 0 ? skyColour(way.y) : mix(skyColour(0), fromBelow, min(-way.y * 6, 1));
    return mix(sky, mix(fromBelow, fromAbove, 0.5 + 0.5 * way.y), rough * 0.8);
}

float chance(vec3 cell) { return fract(sin(dot(cell, vec3(12.9898, 78.233, 37.719))) * 43758.5453); }
#endif

void main()
{
    vec3 n = normalize(surface), look = normalize(away);
    float far = length(away), metal = coating.w, open = paint.a;
    vec4 film = texture(vinyl, onVinyl);
    film = vec4(film.rgb * film.rgb * vinylTint.rgb, onVinyl.y > 0 ? film.a * vinylTint.a : 0);
    vec3 under = mix(paint.rgb, film.rgb, film.a);

    float facing = max(dot(n, toSun), 0), sun = facing > 0 ? sunShare() : 0;
    vec3 light = mix(fromAside, n.y > 0 ? fromAbove : fromBelow, abs(n.y)) * (0.25 + 0.75 * open) + sunLight * sun * facing * (0.7 + 0.3 * open);
#ifdef LAMPS
    light += lampLight(texture(lamps, lampAt.xy), lampAt.z * night, lampAt.w) * (0.7 + 0.3 * open);
#endif
    float opacity = coating.z, edge = 1 - max(-dot(n, look), 0);
#ifdef LAVISH
    // Violet nights would turn every paint to grey, and each has been paid for.
    float plain = dot(light, vec3(0.3, 0.5, 0.2));
    light = mix(light, vec3(1.25, 1.3, 1.45) * plain, 0.75 * night);
    light += vec3(0.30, 0.42, 0.80) * edge * edge * edge * (0.6 + 0.4 * n.y) * 0.6 * night;
#endif
    vec3 colour;
#ifdef GLOSSY
    vec3 mirrored = reflect(look, n);
    float rough = clamp((0.93 - gloss) * 3.5, 0, 1);
    float bare = 1 - metal * (1 - film.a);
    colour = under * light * mix(0.25, 1, bare);
    if (bare < 1)
    {
        // Flakes lie a little askew, so that some of them show a lamp. From afar they blend.
        float size = 0.0035, pixel = far * 0.0012 / size;
        vec3 cell = floor(grain / size);
        vec3 askew = vec3(chance(cell), chance(cell + 7.1), chance(cell + 13.7)) - 0.5;
        float near = clamp(1.6 - pixel, 0, 1) * coating.y;
        vec3 tilted = reflect(look, normalize(n + askew * 0.5 * near));
        colour += under * around(tilted, mix(0.45, rough * 0.6, 1 - coating.y * 0.5)) * (1 - bare) * 1.15;
    }
    // A clear lacquer mirrors little from ahead and all from aside.
    float edges = edge * edge * edge * edge;
    float strength = mirrors > 0 ? 0 : coating.y > 0 ? coating.y * (0.08 + 0.62 * edges) : gloss * (0.04 + 0.5 * edges);
    vec3 shine = around(mirrored, rough * 0.5) * strength;
    shine += sunLight * sun * pow(max(dot(mirrored, toSun), 0), mix(220.0, 30.0, rough)) * strength * 30 * (1 - rough * 0.7);
    colour = colour * (1 - strength) + shine;
    opacity = mix(opacity, 1, clamp(strength * 1.5, 0, 1));
#else
    vec3 mirrored = reflect(look, n);
    float sheen = mirrors > 0 ? 0 : gloss * (0.05 + 0.4 * edge * edge * edge) * open;
    colour = under * light + min(skyColour(abs(mirrored.y) + 0.22), vec3(0.8)) * sheen;
#endif
    colour += paint.rgb * coating.x;
    vec4 air = airAt(far);
    result = finish(mix(colour, air.rgb, air.a));
    result.a = mirrors > 0 ? 1 - mirrors * (0.5 + 1.6 * edge * edge * edge) : opacity;
#ifdef LAVISH
    if (shines > 0) result.a = coating.x / Brightest * (1 - air.a);
#endif
}
