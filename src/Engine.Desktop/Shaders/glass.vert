// A house that gives way stays as glass, or one would run into it, and a goal on its roof would hang in the sky. One sees its edges.
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normal;
layout(location = 2) in vec4 colour;
layout(location = 3) in vec4 kind;     // row of the material
layout(location = 4) in vec4 whose;    // the last one: the number of its house
uniform mat4 view;
uniform vec4 colours[40];
uniform vec4 opened;                   // numbers of houses
uniform vec4 standing;                 // what is left of them
uniform mat4 across, along;            // for each of them a way over the ground, where that begins, and metres from its middle to its walls there
out vec4 tint;
out vec2 place;                        // metres from the middle of its house, across and along
out float height;                      // metres above the street
flat out vec2 walls;

void main()
{
    vec3 away = position - eye;
    vec4 house = vec4(equal(opened, whose.wwww));
    // Numbers come again far away.
    float gone = dot(house, 1 - standing) * step(length(away.xz), 40);
    vec4 x = house * across, z = house * along, ground = vec4(position.xz, 1, 0);
    place = vec2(dot(x, ground), dot(z, ground));
    walls = vec2(x.w, z.w);
    height = normal.w * 3276.7;
    vec3 light = fromAside + sunLight * (0.35 * max(dot(normal.xyz, toSun), 0));
    vec4 own = colours[int(kind.x)];
    tint = vec4(finish(colour.rgb * colour.rgb * own.rgb * light).rgb, gone);
    gl_Position = gone > 0 ? vec4(position, 1) * view : vec4(0, 0, 2, 1);
}
