// What one looks at from near: nearly all of it is worked out per pixel.
layout(location = 0) in vec3 position;
layout(location = 1) in vec4 normal;
layout(location = 2) in vec4 colour;
layout(location = 3) in vec3 kind;
layout(location = 4) in vec4 bone;
layout(location = 5) in vec4 share;    // the place on the vinyl, 16 bits each
uniform vec4 bones[132];
uniform mat4 view;
uniform vec4 colours[40];
uniform vec4 finishes[40];             // glow, lacquer, opacity, metal
uniform vec4 shadow[3];
uniform float shadowShift;
uniform vec4 dents[12];                // two for each: its place and how wide it is, or 0, and where it is pushed
uniform vec3 lampArea;

const float MIDDLE = 0.25;             // metres to each side: as wide as a number plate

out vec4 paint;                        // and the share of the sky that it sees
out vec3 surface;
out vec3 away;                         // from the eye
out vec3 grain;                        // on the thing itself, in metres
out vec2 onVinyl;
flat out vec4 coating;
flat out float gloss;
out vec3 shadowAt;
out vec4 lampAt;

void main()
{
    vec4 rest = vec4(position, 1);
    int b = (int(bone.x) + gl_InstanceID) * 3;
    vec4 x = bones[b], y = bones[b + 1], z = bones[b + 2];
    vec3 at = vec3(dot(x, rest), dot(y, rest), dot(z, rest));
    surface = normalize(vec3(dot(x.xyz, normal.xyz), dot(y.xyz, normal.xyz), dot(z.xyz, normal.xyz)));
    // The middle is pushed in as a whole, or the letters of a number plate would sink into it.
    float middle = clamp(position.x, -MIDDLE, MIDDLE), aside = position.x - middle;
    vec3 place = at - vec3(x.x, y.x, z.x) * middle;
    for (int i = 0; i < 12 && dents[i].w > 0; i += 2)
    {
        // Sheet metal folds: no dent is a bowl.
        vec3 from = place - dents[i].xyz, push = dents[i + 1].xyz;
        float folds = 0.75 + 0.5 * abs(fract(3.1 * aside + min(4 * abs(aside), 1) * dot(position.yz, vec2(4.3, 2.3))) - 0.5), far = length(from) / dents[i].w;
        float deep = clamp(1 - far * far, 0, 1);
        at += push * (deep * deep * folds);
        surface = normalize(surface + from * (4 * deep * dot(push, surface) / (dents[i].w * dents[i].w)));
    }
    gl_Position = vec4(at, 1) * view;

    int row = int(kind.x);
    paint = vec4(colour.rgb * colour.rgb * colours[row].rgb, colour.a);
    gloss = colours[row].a;
    coating = finishes[row];
    away = at - eye;
    // Whoever sits in a car sees more of it than the dark that one sees from the street.
    float inside = max(smoothstep(0.95, 0.6, colour.a), smoothstep(0.0, 0.5, -surface.y)) * smoothstep(2.2, 1.2, length(away));
    paint.rgb = paint.rgb * (1 + 2 * inside) + vec3(0.075, 0.07, 0.065) * (1 + 2 * max(-surface.y, 0)) * inside;
    paint.a += 0.6 * inside;
    grain = position;
    onVinyl = vec2(share.x * 65280 + share.y * 255, share.z * 65280 + share.w * 255) / 65535;

    vec4 lifted = vec4(at + surface * shadowShift, 1);
    shadowAt = vec3(dot(shadow[0], lifted), dot(shadow[1], lifted), dot(shadow[2], lifted)) * 0.5 + 0.5;
    lampAt = lampPlace(lampArea, at, surface.y, normal.w * 3276.7);
}
