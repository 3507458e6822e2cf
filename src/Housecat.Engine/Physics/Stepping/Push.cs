using Housecat.Engine.Physics.Geometry;

namespace Housecat.Engine.Physics.Stepping;

/// <summary>Queued forces or queued impulses, kept apart by whether the body's mass is to divide them.</summary>
internal struct Push
{
    public Vector3 Linear;
    public Vector3 Angular;
    public Vector3 LinearPerMass;
    public Vector3 AngularPerMass;

    public void AddLinear(Vector3 amount, bool ignoresMass) =>
        (ignoresMass ? ref LinearPerMass : ref Linear) += amount * Units.PerMetre;

    public void AddAngular(Vector3 amount, bool ignoresMass)
    {
        if (ignoresMass)
            AngularPerMass += amount;
        else
            Angular += amount * Units.PerSquareMetre;
    }
}
