namespace RooftopRedline.Engine;

/// <summary>Lets houses go and come back softly. Each goes as a whole: from within one sees no walls, only what hangs on them.</summary>
sealed class OpenHouses
{
    const float Vanishing = 0.15f, Returning = 0.25f, Patience = 0.25f;     // seconds; the last until one may come back, or it would blink
    const int Most = 4, None = -1;

    Vector4 numbers = new(None), standing = Vector4.One, waiting = Vector4.Zero;

    public Vector4 Numbers => numbers;

    /// <summary>What is left of them.</summary>
    public Vector4 Standing => standing;

    public bool AnyIsOpen => standing != Vector4.One;

    /// <param name="passed">Seconds since the last picture; endless if this one shows something else.</param>
    public void Look(List<int> opened, float passed)
    {
        foreach (int house in opened) Add(house);
        for (int i = 0; i < Most; i++)
        {
            waiting[i] = opened.Contains((int)numbers[i]) ? Patience : waiting[i] - passed;
            float way = waiting[i] > 0 ? -passed / Vanishing : passed / Returning;
            standing[i] = Math.Clamp(standing[i] + way, 0, 1);
            if (standing[i] == 1) numbers[i] = None;
        }
    }

    /// <summary>What is left of one, from 0 to 1.</summary>
    public float LeftOf(int house)
    {
        for (int i = 0; i < Most; i++)
            if (numbers[i] == house) return standing[i];
        return 1;
    }

    /// <summary>For each of them, two ways over the ground, where those begin, and metres from its middle to its walls there.</summary>
    public (Matrix4x4 Across, Matrix4x4 Along) Walls(Graphics graphics, Vector3 eye)
    {
        var (across, along) = (new Matrix4x4(), new Matrix4x4());
        for (int i = 0; i < Most; i++)
        {
            if (numbers[i] == None || graphics.House((int)numbers[i], eye) is not { } house) continue;
            (across[i], along[i]) = (Row(house, Vector3.UnitX, house.Half.X), Row(house, Vector3.UnitZ, house.Half.Z));
        }
        return (across, along);
    }

    static Vector4 Row(in StillHouse house, Vector3 axis, float half)
    {
        var way = Vector3.Transform(axis, house.Rotation);
        return new(way.X, way.Z, -Vector3.Dot(way, house.Middle.Level), half);
    }

    void Add(int house)
    {
        int free = None;
        for (int i = 0; i < Most; i++)
        {
            if (numbers[i] == house) return;
            if (numbers[i] == None) free = i;
        }
        if (free != None) numbers[free] = house;
    }
}
