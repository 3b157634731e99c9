// A house that gives way stays as glass, or one would run into it, and a goal on its roof would hang in the sky.
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normal;
layout(location = 2) in vec4 colour;
layout(location = 3) in vec4 kind;     // row of the material
layout(location = 4) in vec4 whose;    // the last one: the number of its house
uniform mat4 view;
uniform vec4 colours[40];
uniform vec4 opened;                   // numbers of houses
uniform vec4 standing;                 // what is left of them
out vec4 tint;

void main()
{
    const float inside = 0.24, outside = 0.07;      // how much one sees of a wall
    const float pane = 0.5;                         // of that: they hang before it
    vec3 away = position - eye;
    // Numbers come again far away.
    float gone = dot(vec4(equal(opened, whose.wwww)), 1 - standing) * step(length(away.xz), 40);
    vec3 light = fromAside + sunLight * (0.35 * max(dot(normal.xyz, toSun), 0));
    vec4 own = colours[int(kind.x)];
    tint = vec4(finish(colour.rgb * colour.rgb * own.rgb * light).rgb, gone * (dot(away, normal.xyz) > 0 ? inside : outside) * (own.a > 0 ? pane : 1));
    gl_Position = gone > 0 ? vec4(position, 1) * view : vec4(0, 0, 2, 1);
}
