// Gathers the light of all that shines into few pixels.
in vec2 at;
out vec4 result;
uniform sampler2D picture;
uniform float looks;       // along each side of a pixel
uniform vec2 size;         // of a pixel

void main()
{
    vec3 light = vec3(0);
    for (float y = 0; y < looks; y++)
        for (float x = 0; x < looks; x++)
        {
            vec4 seen = texture(picture, at + ((vec2(x, y) + 0.5) / looks - 0.5) * size);
            vec3 own = seen.rgb * seen.rgb;
            light += own * own * (seen.a * seen.a);         // once more: around a lamp one sees its colour better than in it
        }
    result = vec4(light / (looks * looks), 1);
}
