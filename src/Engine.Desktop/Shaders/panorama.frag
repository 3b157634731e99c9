// Folds six pictures around a place into one square, in light instead of colours.
in vec2 at;
out vec4 result;
uniform sampler2D faces;   // right, left, up; below them down, ahead, back

vec3 unfold(vec2 place)
{
    vec2 p = place * 2 - 1;
    vec3 way = vec3(p.x, 1 - abs(p.x) - abs(p.y), p.y);
    if (way.y < 0) way.xz = (1 - abs(way.zx)) * vec2(way.x >= 0 ? 1 : -1, way.z >= 0 ? 1 : -1);
    return normalize(way);
}

void main()
{
    vec3 way = unfold(at), far = abs(way);
    vec2 tile, place;
    if (far.x >= far.y && far.x >= far.z) { tile = vec2(way.x > 0 ? 0 : 1, 0); place = vec2(way.x > 0 ? -way.z : way.z, way.y) / far.x; }
    else if (far.y >= far.z) { tile = way.y > 0 ? vec2(2, 0) : vec2(0, 1); place = vec2(way.x, way.y > 0 ? -way.z : way.z) / far.y; }
    else { tile = vec2(way.z > 0 ? 1 : 2, 1); place = vec2(way.z > 0 ? way.x : -way.x, way.y) / far.z; }
    vec3 shown = texture(faces, (tile + clamp(place * 0.5 + 0.5, 0.004, 0.996)) / vec2(3, 2)).rgb;
    // A picture ends at white, but lamps are far brighter than white walls.
    float lamp = smoothstep(0.88, 1.0, max(shown.r, max(shown.g, shown.b)));
    result = vec4(shown * shown * (1 + 14 * lamp * lamp), 1);
}
