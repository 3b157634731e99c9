// What lies behind panes, painted without a triangle. Each room is around 1, as it only shades the pane's own light.
const float Lobby = 4.2, Storey = 3.6, HomeStorey = 3.2;        // metres, of all towers and houses

// A look holds where it enters, along the pane and above the floor, and how it goes on for each metre into the room.
vec2 behind(vec4 look, float deep) { return look.xy + look.zw * deep; }

// How deep it comes before it meets floor or ceiling.
float reach(vec4 look, float ceiling) { return (look.w > 0 ? max(ceiling - look.y, 0) : -look.y) / look.w; }

float within(vec2 from, vec2 size, float soft) { vec2 p = abs(from) - size; return smoothstep(soft, -soft, max(p.x, p.y)); }

vec3 lamp(vec2 from)
{
    float away = length(from);
    return vec3(1.1, 0.95, 0.7) * smoothstep(0.2, 0.17, away) + vec3(0.5, 0.38, 0.2) * exp(-3 * away);
}

vec3 somebody(vec3 light, vec2 from, float random, float soft)
{
    vec3 worn = random < 0.4 ? vec3(0.20, 0.36, 0.46) : random < 0.7 ? vec3(0.76, 0.38, 0.30) : vec3(0.88, 0.82, 0.70);
    float aside = abs(from.x);
    light = mix(light, vec3(0.18, 0.19, 0.25), within(vec2(aside - 0.09, from.y - 0.42), vec2(0.07, 0.42), soft));
    light = mix(light, worn * 0.8, smoothstep(soft, -soft, length(vec2(aside - 0.22 - 0.1 * (1.35 - from.y), max(abs(from.y - 1.12) - 0.22, 0))) - 0.05));
    light = mix(light, worn, smoothstep(soft, -soft, length(max(abs(from - vec2(0, 1.13)) - vec2(0.09, 0.22), 0)) - 0.10));
    light = mix(light, vec3(0.66, 0.42, 0.29), smoothstep(soft, -soft, length((from - vec2(0, 1.60)) * vec2(1.15, 1)) - 0.15));
    return mix(light, vec3(0.22, 0.14, 0.10), smoothstep(soft, -soft, length((from - vec2(0.02, 1.69)) * vec2(1, 1.3)) - 0.15));
}

// Lamps in rows under its ceiling, cabinets before its back wall.
vec3 office(vec4 look, float pixel)
{
    const float deep = 6.5;
    look.y = mod(look.y - Lobby, Storey);
    float end = reach(look, 3.0), light;
    if (end < deep)
    {
        vec2 from = abs(fract(vec2(behind(look, end).x, end) / vec2(2.6, 1.9)) - 0.5);
        light = look.w > 0 ? mix(0.86 - 0.05 * end, 1.7, smoothstep(0.16, 0.12, from.x) * smoothstep(0.40, 0.36, from.y)) : 0.45;
    }
    else
    {
        vec2 p = behind(look, deep);
        float which = chance(vec2(floor(p.x / 1.5), 1));
        light = p.y < 0.8 + 1.4 * which ? 0.42 + 0.2 * fract(which * 7) : 0.72;
    }
    return vec3(mix(1, light, clamp(1.5 - pixel * 4, 0, 1)));
}

// Wallpaper, something on the wall and something before it, and a lamp that hangs from the ceiling.
vec3 livingRoom(vec4 look, float pixel)
{
    const float deep = 3.4;
    float random = chance(floor(look.xy / vec2(3, HomeStorey)));
    if (look.y > Lobby) look.y = mod(look.y - Lobby, HomeStorey);
    vec3 light = look.w > 0 ? vec3(0.88, 0.80, 0.70) : vec3(0.40, 0.32, 0.26);
    if (reach(look, 2.8) > deep)
    {
        vec2 p = behind(look, deep);
        light = mix(vec3(0.95, 0.66, 0.48), vec3(0.72, 0.80, 0.66), random) * (0.7 + 0.1 * p.y);
        if (abs(fract(p.x / 1.3) - 0.5) < 0.2 && abs(p.y - 1.75) < 0.28) light *= 0.6;
        if (p.y < 0.7 + 0.9 * fract(random * 7 + floor(p.x / 0.9) * 0.37)) light *= 0.5;
    }
    vec2 hangs = behind(look, 1.5);
    light += lamp(vec2(mod(hangs.x, 3) - 1.5, hangs.y - 2.1));
    return mix(vec3(1), light, clamp(1.5 - pixel * 8, 0, 1));
}

// Shelves full of goods, and here and there somebody who looks at them.
vec3 shop(vec4 look, float pixel)
{
    const float deep = 3.2, shelf = 0.56;
    vec3 light = vec3(0.62, 0.46, 0.34);
    vec2 p = behind(look, deep);
    float soft = pixel * 1.5;
    if (p.y > 0)
    {
        light = vec3(1.0, 0.88, 0.72) * (1.1 - 0.08 * p.y);
        vec2 cell = floor(vec2(p.x / 0.27, p.y / shelf)), from = vec2(mod(p.x, 0.27) - 0.135, mod(p.y, shelf));
        if (p.y < shelf * 4 && mod(p.x, 4.6) < 3.6)
        {
            float kind = chance(cell), high = 0.12 + 0.26 * chance(cell + 3.3);
            vec3 goods = kind < 0.25 ? vec3(0.80, 0.40, 0.30) : kind < 0.45 ? vec3(0.36, 0.58, 0.55) : kind < 0.7 ? vec3(0.90, 0.68, 0.34) : vec3(0.92, 0.86, 0.74);
            light = vec3(0.66, 0.50, 0.36);
            if (kind < 0.88) light = mix(light, goods, within(from - vec2(0, high / 2), vec2(0.10, high / 2), soft));
            light = mix(light, vec3(0.46, 0.31, 0.21), smoothstep(soft, -soft, abs(from.y - shelf + 0.03) - 0.03));
        }
    }
    vec2 stands = behind(look, 1.9);
    float random = chance(vec2(floor(stands.x / 3.1), 7));
    if (random < 0.4) light = somebody(light, vec2(mod(stands.x, 3.1) - 1.55, stands.y), random * 2.5, soft);
    vec2 hangs = behind(look, 1.1);
    light += lamp(vec2(mod(hangs.x, 2.6) - 1.3, hangs.y - 2.7));
    return mix(vec3(0.9, 0.74, 0.57), light, clamp(1.5 - pixel * 7, 0, 1));
}

// The hall of a tower: lifts in a panelled wall, before them desks, plants and people, and lamps in a row. Above high ones lies a gallery.
vec3 hall(vec4 look, float pixel)
{
    const float deep = 6.5, field = 2.8, ceiling = Lobby - 0.2;
    float soft = pixel * 1.5, floorAt = look.y > Lobby ? Lobby : 0;
    if (look.y > Lobby - 0.1 && look.y < Lobby + 0.25) return vec3(0.30, 0.24, 0.20);
    look.y -= floorAt;
    vec2 p = behind(look, deep);
    float end = reach(look, ceiling);
    vec3 light;
    if (end < deep)
    {
        vec2 at = vec2(behind(look, end).x, end), slab = floor(at / 1.2);
        if (look.w < 0) light = vec3(0.40, 0.33, 0.28) * (0.7 + 0.05 * end) * (mod(slab.x + slab.y, 2) < 1 ? 1 : 0.88);
        else light = vec3(0.62, 0.52, 0.42) * (1.05 - 0.05 * end) + 0.9 * smoothstep(0.16, 0.12, length((fract(at / vec2(1.7, 1.6)) - 0.5) * vec2(1.06, 1)));
    }
    else
    {
        float lift = abs(mod(p.x, 7) - 3.5);
        light = p.y > 2.9 ? vec3(0.80, 0.68, 0.54) * (1.25 - 0.12 * p.y) : vec3(0.44, 0.26, 0.17) * (0.92 + 0.08 * step(0.5, fract(p.x / 1.4))) * (0.75 + 0.14 * p.y);
        if (lift < 1.25 && p.y < 2.35) light = lift < 1.1 && p.y < 2.2 ? vec3(0.46, 0.52, 0.58) * (lift < 0.03 ? 0.4 : 0.85 + 0.1 * p.y) : vec3(0.18, 0.17, 0.18);
    }
    // One thing in each field: somebody at a desk, a plant, somebody who waits, or nothing.
    vec2 stands = behind(look, 2.6), from = vec2(mod(stands.x, field) - field / 2, stands.y);
    float random = chance(vec2(floor(stands.x / field), 4 + floorAt));
    if (random < 0.25 || random > 0.62 && random < 0.85) light = somebody(light, from, fract(random * 9), soft);
    if (random < 0.25)
    {
        light = mix(light, vec3(0.42, 0.26, 0.17), within(from - vec2(0, 0.5), vec2(0.95, 0.5), soft));
        light = mix(light, vec3(1.05, 0.98, 0.86), within(from - vec2(0, 1.03), vec2(1.02, 0.04), soft));
    }
    else if (random < 0.5)
    {
        float leaf = length((from - vec2(0, 1.15)) * vec2(1.25, 0.8)) - 0.42 + 0.07 * sin(atan(from.x, from.y - 1.15) * 9);
        light = mix(light, vec3(0.20, 0.42, 0.24) * (0.8 + 0.4 * step(0.0, from.x)), smoothstep(soft, -soft, leaf));
        light = mix(light, vec3(0.72, 0.34, 0.24), within(from - vec2(0, 0.26), vec2(0.24 + 0.1 * from.y, 0.26), soft));
    }
    vec2 hangs = behind(look, 1.6);
    light += lamp(vec2(mod(hangs.x, 3.4) - 1.7, hangs.y - 3.1));
    return mix(vec3(0.62, 0.50, 0.40), light, clamp(1.5 - pixel * 6, 0, 1));
}

vec3 room(vec3 at, vec3 n, vec3 toEye)
{
    vec3 along = vec3(n.z, 0, -n.x);
    float into = max(dot(toEye, n), 0.02), up = -toEye.y / into;
    // Gardens in towers and rooms with a view have glass of the ground floor, too.
    float high = blind.y < -1.5 && blind.x > 2 * Lobby ? mod(blind.x - Lobby, Storey) : blind.x;
    vec4 look = vec4(dot(at, along), high, -dot(toEye, along) / into, abs(up) < 0.001 ? 0.001 : up);
    float pixel = fwidth(look.x) + 0.004;
    return blind.y < -2.5 ? hall(look, pixel) : blind.y < -1.5 ? shop(look, pixel) : blind.y < 0 ? livingRoom(look, pixel) : office(look, pixel);
}
