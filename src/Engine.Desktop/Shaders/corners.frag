#include "place.glsl"
// How much light from all sides reaches a place: whatever rises before its surface within half a metre takes some.
in vec2 at;
out vec4 result;           // what is taken, and 1 / distance, which runs evenly over flat things
uniform vec2 pixel;
uniform vec2 metre;        // shares of the picture, seen from a metre away
uniform vec4 boxes[64];    // what moves: three rows from metres around the eye to its belly, then half its size, its height, its strength
uniform float boxCount;

const float Reach = 90;    // metres from the eye

vec3 slope(vec3 here, vec2 aside)
{
    vec3 ahead = spot(at + aside) - here, back = here - spot(at - aside);
    float toAhead = dot(ahead, ahead), toBack = dot(back, back);
    if (max(toAhead, toBack) < 6 * min(toAhead, toBack)) return ahead + back;       // depths of wide water are coarse: it would wear stripes
    return toAhead < toBack ? ahead : back;
}

// Light that is left below cars, people and machines. It comes back as they leap.
float leftBelow(vec3 here, vec3 normal)
{
    float left = 1;
    for (int i = 0; i < int(boxCount) * 4; i += 4)
    {
        vec4 place = vec4(here, 1), size = boxes[i + 3];
        float below = -dot(boxes[i + 1], place);
        if (below < 0 || below > size.z + 1) continue;
        float beyond = length(max(abs(vec2(dot(boxes[i], place), dot(boxes[i + 2], place))) - size.xy + 0.15, 0));
        float high = clamp(1 - (below - size.z) * 1.2, 0, 1);
        left *= 1 - size.w * smoothstep(0.55, 0.0, beyond) * min(below * 8, 1) * high * high * max(dot(normal, boxes[i + 1].xyz), 0);
    }
    return left;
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
    result.r = (1 - (1 - clamp(taken * 0.105, 0.0, 0.8)) * leftBelow(here, normal)) * (1.0 - far / Reach);
}
