in vec2 at;
in vec3 light;
out vec4 result;

void main()
{
    float soft = max(0, 1 - length(at));
    result = vec4(light * soft * soft, 0);
}
