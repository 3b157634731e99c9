// Half of a soft blur: along one side. Each look but the first sees two pixels.
in vec2 at;
out vec4 result;
uniform sampler2D picture;
uniform vec2 way;          // to the next pixel

void main()
{
    vec3 light = texture(picture, at).rgb * 0.1964
        + (texture(picture, at + way * 1.4118).rgb + texture(picture, at - way * 1.4118).rgb) * 0.2969
        + (texture(picture, at + way * 3.2941).rgb + texture(picture, at - way * 3.2941).rgb) * 0.1049;
    result = vec4(light, 1);
}
