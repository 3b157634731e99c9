float chance(vec2 cell) { return fract(sin(dot(cell, vec2(12.9898, 78.233))) * 43758.5453); }

float cloud(vec2 p)
{
    vec2 cell = floor(p), at = fract(p);
    at = at * at * (3 - 2 * at);
    return mix(mix(chance(cell), chance(cell + vec2(1, 0)), at.x), mix(chance(cell + vec2(0, 1)), chance(cell + vec2(1, 1)), at.x), at.y);
}
