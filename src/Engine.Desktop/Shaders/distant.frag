// What is far has found its light in its corners.
in vec3 shown;
out vec4 result;

void main() { result = vec4(shown, 1); }
