namespace RooftopRedline.Bench;

/// <summary>How much an ear makes of each tone, by the standard's two filters for 48 kHz: a head that lifts the treble, and no deep bass.</summary>
sealed class Weighting
{
    double x1, x2, y1, y2, z1, z2;

    public double Weigh(double x)
    {
        double y = 1.53512485958697 * x - 2.69169618940638 * x1 + 1.19839281085285 * x2 + 1.69065929318241 * y1 - 0.73248077421585 * y2;
        double z = y - 2 * y1 + y2 + 1.99004745483398 * z1 - 0.99007225036621 * z2;
        (x2, x1, y2, y1, z2, z1) = (x1, x, y1, y, z1, z);
        return z;
    }
}
