// Where in the world a place of the picture lies, reckoned from the eye.
uniform sampler2D depths;
uniform mat4 back;         // from the picture to metres around the eye

vec3 spot(vec2 place)
{
    vec4 there = vec4(vec3(place, texture(depths, place).r) * 2 - 1, 1) * back;
    return there.xyz / there.w;
}
