// What lies behind panes, painted without a triangle. Each room is around 1, as it only shades the pane's own light.
const float Lobby = 4.2, Storey = 3.6, HomeStorey = 3.2;        // metres, of all towers and houses
const float Lounge = 92.8;                                      // its floor, on top of the tallest tower; its front is round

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

// Cloth in folds, a little darker towards its hem.
vec3 curtain(vec4 look, float pixel)
{
    float fold = sin(look.x * 34 + 2 * sin(look.x * 3.1)) * 0.6 + sin(look.x * 81 + look.y * 0.7) * 0.4;
    return vec3(1.02, 0.98, 0.92) * (0.9 + 0.13 * fold * clamp(1.5 - pixel * 16, 0, 1));
}

// A lamp on its cord, below the shade a little light.
vec3 pendant(vec3 light, vec2 from, float soft)
{
    light = mix(light, vec3(0.25, 0.20, 0.17), within(from - vec2(0, 0.6), vec2(0.008, 0.5), soft));
    light = mix(light, vec3(1.45, 1.22, 0.90), smoothstep(soft, -soft, length(from) - 0.2) * smoothstep(-soft, soft, from.y + 0.01));
    return light + vec3(0.40, 0.30, 0.16) * exp(-3 * length(from));
}

// Before the wall of each room stands a sofa, a shelf of books, or a chest with a plant; above hangs a picture.
vec3 furnished(vec3 light, vec2 p, float random, float soft)
{
    vec3 cloth = random < 0.35 ? vec3(0.28, 0.48, 0.50) : random < 0.7 ? vec3(0.78, 0.42, 0.30) : vec3(0.46, 0.50, 0.34), wood = vec3(0.46, 0.30, 0.20);
    float kind = fract(random * 7);
    if (kind < 0.3)
    {
        if (within(p - vec2(0, 1.0), vec2(0.75, 1.0), soft) == 0) return light;
        vec2 cell = floor(vec2(p.x / 0.07, p.y / 0.4)), from = vec2(p.x, mod(p.y, 0.4));
        float book = chance(cell + random);
        return from.y > 0.36 || abs(p.x) > 0.71 ? wood : from.y > 0.2 + 0.12 * book ? wood * 0.6 : mix(cloth, vec3(0.86, 0.74, 0.56), fract(book * 5)) * (0.8 + 0.3 * book);
    }
    light = mix(light, wood * 0.8, within(p - vec2(0, 1.75), vec2(0.42, 0.29), soft));
    light = mix(light, mix(cloth, vec3(0.95, 0.84, 0.62), smoothstep(1.5, 1.95, p.y)), within(p - vec2(0, 1.75), vec2(0.37, 0.24), soft));
    if (kind < 0.7)
    {
        light = mix(light, cloth * 0.85, within(p - vec2(0, 0.62), vec2(0.85, 0.24), soft));
        light = mix(light, cloth, within(p - vec2(0, 0.34), vec2(0.95, 0.16), soft));
        light = mix(light, cloth * 0.9, within(vec2(abs(p.x) - 0.98, p.y - 0.42), vec2(0.1, 0.24), soft));
        return mix(light, vec3(0.96, 0.80, 0.50), within(p - vec2(0.45, 0.64), vec2(0.17, 0.15), soft));
    }
    float leaf = length((p - vec2(0.5, 1.18)) * vec2(1.2, 0.9)) - 0.24 + 0.05 * sin(atan(p.x - 0.5, p.y - 1.18) * 7);
    light = mix(light, vec3(0.26, 0.46, 0.26), smoothstep(soft, -soft, leaf));
    light = mix(light, vec3(0.80, 0.44, 0.30), within(p - vec2(0.5, 0.88), vec2(0.1, 0.1), soft));
    return mix(light, wood * (abs(fract(p.y / 0.26) - 0.5) < 0.46 ? 1 : 0.6), within(p - vec2(0, 0.39), vec2(0.8, 0.39), soft));
}

vec3 livingRoom(vec4 look, float pixel)
{
    const float deep = 3.4, wide = 3.2;
    float floorAt = look.y > Lobby ? floor(look.y / HomeStorey) : 0, soft = pixel * 1.5;
    if (look.y > Lobby) look.y = mod(look.y - Lobby, HomeStorey);
    float end = reach(look, 2.8);
    vec3 light = look.w > 0 ? vec3(0.94, 0.87, 0.78) : vec3(0.58, 0.42, 0.30) * (0.92 + 0.08 * step(0.5, fract(behind(look, end).x * 3)));
    if (end > deep)
    {
        vec2 p = behind(look, deep);
        float random = chance(vec2(floor(p.x / wide), floorAt));
        light = mix(vec3(0.95, 0.70, 0.52), vec3(0.74, 0.82, 0.70), step(0.5, fract(random * 3))) * (0.86 + 0.06 * p.y);
        light = furnished(light, vec2(mod(p.x, wide) - wide / 2, p.y), random, soft);
    }
    vec2 hangs = behind(look, 1.7);
    light = pendant(light, vec2(mod(hangs.x, wide) - wide / 2, hangs.y - 2.05), soft);
    return mix(vec3(1), light, clamp(1.5 - pixel * 8, 0, 1));
}

// What shops sell, in the order of `Trades`: all kinds of things, then bread, books, flowers, records, ...
const int Boxes = 0, Loaves = 1, Spines = 2, Plants = 3, Bottles = 4, Clothes = 5, Hats = 6, Balls = 7, Fish = 8, Wheels = 9;
const int wares[17] = int[](Boxes, Loaves, Spines, Plants, Spines, Bottles, Loaves, Boxes, Balls, Clothes, Bottles, Bottles, Wheels, Loaves, Hats, Spines, Fish);
// Metres from one to the next, and from shelf to shelf.
const vec2 rooms[10] = vec2[](vec2(0.27, 0.56), vec2(0.34, 0.46), vec2(0.075, 0.42), vec2(0.40, 0.72), vec2(0.16, 0.46), vec2(0.30, 1.18), vec2(0.46, 0.46), vec2(0.15, 0.42),
    vec2(0.56, 0.42), vec2(0.92, 1.10));
const vec3 colours0[17] = vec3[](vec3(0.80, 0.40, 0.30), vec3(0.82, 0.52, 0.24), vec3(0.62, 0.20, 0.18), vec3(0.92, 0.42, 0.50), vec3(0.16, 0.15, 0.18), vec3(0.30, 0.62, 0.66),
    vec3(0.95, 0.62, 0.68), vec3(0.86, 0.22, 0.18), vec3(0.95, 0.50, 0.14), vec3(0.20, 0.28, 0.44), vec3(0.70, 0.18, 0.14), vec3(0.22, 0.46, 0.42), vec3(0.82, 0.22, 0.18),
    vec3(0.84, 0.26, 0.16), vec3(0.90, 0.82, 0.66), vec3(0.36, 0.58, 0.66), vec3(0.62, 0.72, 0.80));
const vec3 colours1[17] = vec3[](vec3(0.36, 0.58, 0.55), vec3(0.92, 0.70, 0.38), vec3(0.18, 0.36, 0.44), vec3(0.98, 0.82, 0.30), vec3(0.88, 0.44, 0.28), vec3(0.92, 0.90, 0.84),
    vec3(0.66, 0.86, 0.74), vec3(0.20, 0.52, 0.62), vec3(0.82, 0.18, 0.14), vec3(0.66, 0.34, 0.26), vec3(0.92, 0.76, 0.40), vec3(0.78, 0.24, 0.18), vec3(0.18, 0.44, 0.56),
    vec3(0.94, 0.72, 0.32), vec3(0.56, 0.28, 0.20), vec3(0.90, 0.80, 0.58), vec3(0.88, 0.52, 0.44));
const vec3 colours2[17] = vec3[](vec3(0.92, 0.86, 0.74), vec3(0.96, 0.86, 0.66), vec3(0.90, 0.82, 0.64), vec3(0.96, 0.94, 0.90), vec3(0.36, 0.60, 0.66), vec3(0.86, 0.60, 0.24),
    vec3(0.98, 0.92, 0.74), vec3(0.96, 0.76, 0.22), vec3(0.56, 0.70, 0.22), vec3(0.90, 0.84, 0.72), vec3(0.20, 0.20, 0.22), vec3(0.88, 0.70, 0.34), vec3(0.94, 0.76, 0.26),
    vec3(0.54, 0.60, 0.28), vec3(0.26, 0.34, 0.42), vec3(0.56, 0.66, 0.40), vec3(0.74, 0.80, 0.84));

float disc(vec2 from, vec2 size, float soft) { return smoothstep(soft, -soft, (length(from / size) - 1) * min(size.x, size.y)); }

// One thing on its shelf, from the middle of its foot.
vec3 ware(vec3 light, vec2 from, int kind, vec3 paint, float random, float soft)
{
    if (kind == Loaves) return mix(light, paint * (0.75 + 1.6 * from.y), disc(from, vec2(0.15, 0.12 + 0.1 * random), soft) * step(0, from.y));
    if (kind == Spines) return mix(light, paint * (abs(from.y - 0.2) < 0.02 ? 1.25 : 0.95), within(from - vec2(0, 0.14 + 0.03 * random), vec2(0.033, 0.14 + 0.03 * random), soft));
    if (kind == Plants)
    {
        float leaf = length((from - vec2(0, 0.34)) * vec2(1, 0.85)) - 0.15 + 0.03 * sin(atan(from.x, from.y - 0.34) * 7 + random * 6);
        light = mix(light, vec3(0.24, 0.46, 0.24), smoothstep(soft, -soft, leaf));
        light = mix(light, paint, smoothstep(soft, -soft, length(vec2(abs(from.x) - 0.07, from.y - 0.40 - 0.05 * sign(from.x))) - 0.05));
        return mix(light, vec3(0.76, 0.44, 0.30), within(from - vec2(0, 0.09), vec2(0.06 + 0.2 * from.y, 0.09), soft));
    }
    if (kind == Bottles)
    {
        light = mix(light, paint * 0.8, within(from - vec2(0, 0.28), vec2(0.018, 0.05), soft));
        return mix(light, abs(from.y - 0.12) < 0.04 ? paint * 0.4 + 0.55 : paint, within(from - vec2(0, 0.12), vec2(0.052, 0.12), soft));
    }
    if (kind == Clothes)
    {
        light = mix(light, vec3(0.22, 0.20, 0.20), within(from - vec2(0, 1.06), vec2(0.2, 0.012), soft));            // their rail
        float hem = 0.2 + 0.3 * random, wide = 0.08 + 0.06 * (1.02 - from.y) + 0.03 * smoothstep(0.9, 0.98, 1.9 - from.y);
        return mix(light, paint * (0.9 + 0.12 * sin(from.x * 60)), within(from - vec2(0, (hem + 1) / 2), vec2(min(wide, 0.13), (1 - hem) / 2), soft));
    }
    if (kind == Hats)
    {
        light = mix(light, paint, disc(from - vec2(0, 0.09), vec2(0.12, 0.14), soft) * step(0.09, from.y));
        light = mix(light, paint * 0.45, within(from - vec2(0, 0.11), vec2(0.12, 0.02), soft));
        return mix(light, paint * 0.9, disc(from - vec2(0, 0.08), vec2(0.2, 0.025), soft));
    }
    if (kind == Balls)
    {
        light = mix(light, paint * 0.8, disc(from - vec2(0, 0.20), vec2(0.062), soft));
        light = mix(light, paint, disc(from - vec2(0, 0.13), vec2(0.066), soft));
        return mix(light, vec3(0.62, 0.44, 0.26), within(from - vec2(0, 0.045), vec2(0.08, 0.045), soft));           // their crate
    }
    if (kind == Fish)
    {
        light = mix(light, vec3(0.90, 0.97, 1.02), within(from - vec2(0, 0.05), vec2(0.26, 0.05), soft));                // ice
        light = mix(light, paint * 0.8, within(from - vec2(0.17, 0.14), vec2(0.035, 0.02 + 0.9 * max(from.x - 0.14, 0)), soft));
        return mix(light, paint * (0.7 + 2.2 * (from.y - 0.06)), disc(from - vec2(-0.02, 0.14), vec2(0.18, 0.055), soft));
    }
    if (kind == Wheels)
    {
        float away = length(from - vec2(0, 0.46)), spoke = abs(sin(atan(from.x, from.y - 0.46) * 6));
        light = mix(light, vec3(0.75), step(away, 0.32) * smoothstep(0.15, 0.05, spoke) * 0.6);
        light = mix(light, paint, smoothstep(soft, -soft, abs(away - 0.30) - 0.016));
        return mix(light, vec3(0.13), smoothstep(soft, -soft, abs(away - 0.34) - 0.026));
    }
    float high = 0.12 + 0.26 * random;
    return mix(light, paint, within(from - vec2(0, high / 2), vec2(0.10, high / 2), soft));
}

// Shelves full of what its sign says, and here and there somebody who looks at them.
vec3 shop(vec4 look, float pixel, int trade)
{
    const float deep = 3.2;
    vec3 light = vec3(0.62, 0.46, 0.34);
    vec2 p = behind(look, deep);
    float soft = pixel * 1.5;
    int kind = wares[trade];
    vec3 usual = (colours0[trade] + colours1[trade] + colours2[trade]) / 3;
    if (p.y > 0)
    {
        light = mix(vec3(1.0, 0.88, 0.72), usual, 0.25) * (1.1 - 0.08 * p.y);
        vec2 size = rooms[kind], cell = floor(p / size), from = vec2(mod(p.x, size.x) - size.x / 2, mod(p.y, size.y));
        if (p.y < 2.3 && cell.y < floor(2.4 / size.y) && mod(p.x, 4.6) < 3.6)
        {
            float which = chance(cell);
            vec3 paint = which < 0.36 ? colours0[trade] : which < 0.66 ? colours1[trade] : colours2[trade];
            light = kind == Fish ? vec3(0.60, 0.74, 0.80) : vec3(0.66, 0.50, 0.36);
            if (which < 0.92) light = ware(light, from, kind, paint, chance(cell + 3.3), soft);
            light = mix(light, vec3(0.46, 0.31, 0.21), smoothstep(soft, -soft, abs(from.y - size.y + 0.025) - 0.025));
        }
    }
    vec2 stands = behind(look, 1.9);
    float random = chance(vec2(floor(stands.x / 3.1), 7));
    if (random < 0.4) light = somebody(light, vec2(mod(stands.x, 3.1) - 1.55, stands.y), random * 2.5, soft);
    vec2 hangs = behind(look, 1.1);
    light += lamp(vec2(mod(hangs.x, 2.6) - 1.3, hangs.y - 2.7));
    return mix(mix(vec3(0.9, 0.74, 0.57), usual, 0.3), light, clamp(1.5 - pixel * 7, 0, 1));
}

// The hall of a tower: lifts in a panelled wall, before them desks, plants and people, and lamps in a row. Above high ones lies a gallery.
// It ends so many metres beside where one looks in: along its panes it would never.
vec3 hall(vec4 look, float pixel, float wide)
{
    const float deep = 6.5, field = 2.8, ceiling = Lobby - 0.2;
    float soft = pixel * 1.5, floorAt = look.y > Lobby ? Lobby : 0;
    if (look.y > Lobby - 0.1 && look.y < Lobby + 0.25) return vec3(0.30, 0.24, 0.20);
    look.y -= floorAt;
    float end = reach(look, ceiling), side = wide / max(abs(look.z), 0.001);
    bool isSide = side < min(end, deep);
    vec2 p = isSide ? vec2(side, behind(look, side).y) : behind(look, deep);
    vec3 light;
    if (end < deep && !isSide)
    {
        vec2 at = vec2(behind(look, end).x, end), slab = floor(at / 1.2);
        if (look.w < 0) light = vec3(0.40, 0.33, 0.28) * (0.7 + 0.05 * end) * (mod(slab.x + slab.y, 2) < 1 ? 1 : 0.88);
        else light = vec3(0.62, 0.52, 0.42) * (1.05 - 0.05 * end) + 0.9 * smoothstep(0.16, 0.12, length((fract(at / vec2(1.7, 1.6)) - 0.5) * vec2(1.06, 1)));
    }
    else
    {
        float lift = abs(mod(p.x, 7) - 3.5);
        light = p.y > 2.9 ? vec3(0.80, 0.68, 0.54) * (1.25 - 0.12 * p.y) : vec3(0.44, 0.26, 0.17) * (0.92 + 0.08 * step(0.5, fract(p.x / 1.4))) * (0.75 + 0.14 * p.y);
        if (lift < 1.25 && p.y < 2.35 && !isSide) light = lift < 1.1 && p.y < 2.2 ? vec3(0.46, 0.52, 0.58) * (lift < 0.03 ? 0.4 : 0.85 + 0.1 * p.y) : vec3(0.18, 0.17, 0.18);
    }
    // One thing in each field: somebody at a desk, a plant, somebody who waits, or nothing.
    vec2 stands = behind(look, 2.6), from = vec2(mod(stands.x, field) - field / 2, stands.y);
    float random = side < 2.6 ? 1 : chance(vec2(floor(stands.x / field), 4 + floorAt));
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
    light += lamp(vec2(mod(hangs.x, 3.4) - 1.7, hangs.y - 3.1)) * step(1.6, side);
    return mix(vec3(0.62, 0.50, 0.40), light, clamp(1.5 - pixel * 6, 0, 1));
}

vec3 room(vec3 at, vec3 n, vec3 toEye)
{
    float far = length(toEye), high = blind.x;
    toEye /= far;
    bool isLounge = blind.y < -1.5 && high > Lounge - 0.1;
    if (isLounge)
    {
        // One room for all panes that look the same way, or each would show a slice of its own.
        const float eighth = 0.7854;
        float turn = round(atan(n.x, n.z) / eighth) * eighth;
        n = vec3(sin(turn), 0, cos(turn));
        high -= Lounge;
    }
    // Gardens in towers have glass of the ground floor, too.
    else if (blind.y < -1.5 && high > 2 * Lobby) high = mod(high - Lobby, Storey);
    vec3 along = vec3(n.z, 0, -n.x);
    float into = max(dot(toEye, n), 0.02), up = -toEye.y / into;
    vec4 look = vec4(dot(at, along), high, -dot(toEye, along) / into, abs(up) < 0.001 ? 0.001 : up);
    float pixel = fwidth(look.x) + 0.004;
    if (isLounge || blind.y < -2.5) return hall(look, pixel, isLounge ? 7 : 25);
    if (blind.y < -1.5) return shop(look, pixel, int(round((-1.6 - blind.y) * 20)));
    if (blind.y >= 0) return office(look, pixel);
    // Nobody lets himself be looked at from the next balcony.
    float isDrawn = blind.y < -1.1 && blind.y > -1.3 ? 1 : smoothstep(4.5, 3.0, far);
    if (isDrawn == 1) return curtain(look, pixel);
    return mix(livingRoom(look, pixel), curtain(look, pixel), isDrawn);
}
