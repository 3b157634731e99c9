// The mean of sixteen neighbours that lie on the same surface.
in vec2 at;
out vec4 result;
uniform sampler2D picture;

float steady(float ahead, float back) { return abs(ahead) < abs(back) ? ahead : back; }

void main()
{
    ivec2 here = ivec2(gl_FragCoord.xy), last = textureSize(picture, 0) - 1;
    vec2 seen[16];
    for (int i = 0; i < 16; i++) seen[i] = texelFetch(picture, clamp(here + ivec2(i & 3, i >> 2) - 1, ivec2(0), last), 0).rg;
    float nearness = seen[5].g;
    vec2 run = vec2(steady(seen[6].g - nearness, nearness - seen[4].g), steady(seen[9].g - nearness, nearness - seen[1].g));
    float taken = 0, total = 0;
    for (int i = 0; i < 16; i++)
    {
        float expected = nearness + dot(run, vec2((i & 3) - 1, (i >> 2) - 1));
        float weight = clamp(1.5 - abs(seen[i].g - expected) / nearness * 25, 0.0, 1.0);
        taken += seen[i].r * weight;
        total += weight;
    }
    result = vec4(taken / max(total, 0.001), nearness, 0, 1);
}
