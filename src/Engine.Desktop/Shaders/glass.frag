in vec4 tint;
out vec4 result;
uniform vec3 subject;      // whom the camera follows, and how large he is, in pixels

void main()
{
    result = vec4(tint.rgb, tint.a * smoothstep(0.7, 2.0, distance(gl_FragCoord.xy, subject.xy) / subject.z));
}
