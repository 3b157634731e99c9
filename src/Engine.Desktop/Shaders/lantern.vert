// A street lamp that is too far for the lamp map: a pool on the ground, and a point that never gets smaller than one can see.
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 corner;
layout(location = 2) in vec4 colour;   // the last one: 0 for the pool, 1 for the point
uniform mat4 view;
uniform vec3 lensRight;
uniform vec3 lensUp;
uniform float from;        // metres from the eye where they begin
out vec2 at;
out vec3 light;

void main()
{
    at = corner;
    float distance = distance(position, eye);
    vec3 place = colour.a < 0.5 ? position + vec3(corner.x, 0, corner.y) * 11
        : position + (normalize(lensRight) * corner.x + normalize(lensUp) * corner.y) * (0.5 + distance * 0.0045);
    light = colour.rgb * colour.rgb * vec3(1, 0.8, 0.55) * (colour.a < 0.5 ? 0.38 : 0.8) * night * (1 - airAt(distance).a)
        * smoothstep(from, from * 1.4, distance) * (1 - smoothstep(1000, 1500, distance));
    gl_Position = light.r > 0 ? vec4(mix(place, eye, 0.006), 1) * view : vec4(0, 0, 2, 1);     // a little nearer, or the ground would swallow it
}
