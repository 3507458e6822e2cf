namespace Housecat.Dev.Benchmarks;

/// <summary>The benchmark's scene, as one of its two rivals builds it. Metres and kilograms.</summary>
internal interface IPhysicsRoom : IDisposable
{
    int AwakeCount { get; }

    void AddScenery(Vector3 centre, Vector3 size);

    /// <summary>Returns the prop's number.</summary>
    int AddProp(Vector3 centre, Vector3 size, float mass);

    /// <summary>Hinges two props about the X axis through a point.</summary>
    void AddHinge(int first, int second, Vector3 anchor);

    void Toss(int prop, Vector3 velocity, Vector3 spin);

    /// <summary>Runs a sixtieth of a second.</summary>
    void Step();
}
