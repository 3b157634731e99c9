#include "place.glsl"
// Remembers in few pixels what stands around, for water to mirror.
in vec2 at;
out vec4 result;           // light, and 1 / distance, which is 0 for the sky
uniform sampler2D picture;

void main()
{
    vec4 seen = texture(picture, at);
    float depth = texture(depths, at).r;
    result = vec4(seen.rgb * seen.rgb * (1 + 6 * seen.a), depth < 1 ? 1 / length(spot(at)) : 0);
}
