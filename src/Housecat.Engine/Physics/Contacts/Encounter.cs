namespace Housecat.Engine.Physics.Contacts;

/// <summary>What is known of two colliders that touch, seen from the first.</summary>
internal sealed class Encounter
{
    public ColliderPair Pair;
    public bool WasReported;

    /// <summary>The substep in which they first met during this step; 0 if they have not.</summary>
    public long MetInSubstep;

    public Vector3 RelativeVelocity;
    public Vector3 Impulse;
    public ContactPoints Points;

    /// <summary>
    /// A fast body is braked over several substeps. This is what is left, so that its impact is told in full.
    /// </summary>
    public Vector3 ImpulseToCome;

    public Collision ToCollision() => new(Pair.A, Pair.B, RelativeVelocity, Impulse + ImpulseToCome, Points);

    public void StartStep() =>
        (MetInSubstep, RelativeVelocity, Impulse, ImpulseToCome, Points) = (0, default, default, default, default);
}
