namespace RooftopRedline.Art;

/// <summary>Rounds the brows of the coast road, where everybody drives fast: over an edge a car leaves the ground and doesn't steer.</summary>
static class Brows
{
    const float Sharpest = 0.005f;          // change of slope for each metre
    const int Rounds = 60;                  // what one point loses the next one has to take up

    public static void Smooth(CityPlan.Road road)
    {
        if (road.Kind != "coast" || road.Structure != null) return;
        for (var round = 0; round < Rounds; round++)
            for (var i = 1; i < road.Line.Length - 1; i++)
            {
                var (before, after) = (Step(road.Line, i - 1), Step(road.Line, i));
                var bend = before.Rise / before.Length - after.Rise / after.Length;
                var excess = bend - Sharpest * (before.Length + after.Length) / 2;
                if (excess > 0) road.Line[i][1] -= excess / (1 / before.Length + 1 / after.Length);
            }
    }

    static (float Length, float Rise) Step(float[][] line, int i) =>
        (Vector2.Distance(CityPlan.Flat(line[i]), CityPlan.Flat(line[i + 1])), line[i + 1][1] - line[i][1]);
}
