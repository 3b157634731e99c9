in vec4 tint;
out vec4 result;
uniform vec3 subject;      // whom the camera follows, and how large he is, in pixels

void main()
{
    result = vec4(tint.rgb, tint.a * smoothstep(0.6, 1.3, distance(gl_FragCoord.xy, subject.xy) / subject.z));
}
