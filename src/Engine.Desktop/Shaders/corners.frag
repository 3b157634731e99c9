#include "place.glsl"
// How much light from all sides reaches a place: whatever rises before its surface within half a metre takes some.
in vec2 at;
out vec4 result;           // what is taken, and 1 / distance, which runs evenly over flat things
uniform vec2 pixel;
uniform vec2 metre;        // shares of the picture, seen from a metre away

const float Reach = 90;    // metres from the eye

vec3 slope(vec3 here, vec2 aside)
{
    vec3 ahead = spot(at + aside) - here, back = here - spot(at - aside);
    float toAhead = dot(ahead, ahead), toBack = dot(back, back);
    if (max(toAhead, toBack) < 6 * min(toAhead, toBack)) return ahead + back;       // depths of wide water are coarse: it would wear stripes
    return toAhead < toBack ? ahead : back;
}

void main()
{
    vec3 here = spot(at);
    float far = length(here);
    result = vec4(0, 1 / far, 0, 1);
    if (far > Reach) return;
    // At an edge one neighbour lies on something else: the nearer one tells how the surface runs.
    vec3 normal = normalize(cross(slope(here, vec2(pixel.x, 0)), slope(here, vec2(0, pixel.y))));
    if (dot(normal, here) > 0) normal = -normal;
    // Sixteen neighbours look in sixteen ways, and the next pass takes the mean of any sixteen: no grain is left, and nothing crawls.
    ivec2 cell = ivec2(gl_FragCoord.xy) & 3;
    float turn = float((cell.x * 4 + cell.y) * 7 & 15) / 16 * 2.39996, taken = 0;
    for (int i = 0; i < 12; i++)
    {
        float reach = 0.5 * sqrt((i + 0.5) / 12.0), angle = turn + i * 2.39996;
        vec3 way = spot(at + metre * reach / far * vec2(cos(angle), sin(angle))) - here;
        float apart = dot(way, way);
        taken += max(0, dot(way, normal) - 0.03 - far * 0.003) / (apart + 0.03) * max(0, 1 - apart);
    }
    result.r = clamp(taken * 0.105, 0.0, 0.8) * (1.0 - far / Reach);
}
