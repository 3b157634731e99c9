in vec4 tint;
in vec2 place;
in float height;
flat in vec2 walls;
out vec4 result;
uniform vec3 subject;      // whom the camera follows, and how large he is, in pixels

void main()
{
    const float wall = 0.04, edge = 0.5;        // how much one sees of it
    vec2 away = abs(walls - abs(place));
    float line = smoothstep(0.2, 0.1, min(max(away.x, away.y), height));
    result = vec4(mix(tint.rgb, vec3(1), line * 0.6), tint.a * mix(wall, edge, line) * smoothstep(0.7, 2.0, distance(gl_FragCoord.xy, subject.xy) / subject.z));
}
