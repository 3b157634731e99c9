// What is far has found its light in its corners.
in vec3 shown;
#ifdef SIMPLE
in vec3 pane;
in vec4 glass;
#endif
out vec4 result;

#ifdef SIMPLE
// Rows of windows, as soft as a pixel is wide, so that none of them flickers. Walls of glass count their storeys from 1000.
vec3 withWindows()
{
    vec2 pixel = max(fwidth(pane.xy), 0.001), away = abs(fract(pane.xy) - 0.5);
    vec2 reach = pane.y < 500 ? vec2(0.2, 0.29) : vec2(0.49, 0.4);
    vec2 covered = clamp((reach - away) / pixel + 0.5, 0, 1);
    covered = mix(covered, reach * 2, clamp(pixel * 1.5 - 0.5, 0, 1));
    float isLit = step(0.5, fract(sin(dot(floor(pane + 0.001), vec3(12.9898, 78.233, 37.719))) * 43758.5453));
    vec3 lamp = vec3(1, 0.86, 0.52) * glass.a;
    return mix(shown, mix(glass.rgb, lamp, isLit * night), covered.x * covered.y);
}
#endif

void main()
{
#ifdef SIMPLE
    result = vec4(withWindows(), 1);
#else
    result = vec4(shown, 1);
#endif
}
