namespace Housecat.Engine.Physics.Contacts;

/// <summary>Two colliders, the older first. One that is disabled and enabled again makes a new pair.</summary>
internal readonly record struct ColliderPair(Collider A, Collider B, int EpochA, int EpochB) : IComparable<ColliderPair>
{
    /// <summary>One of them was switched off since, which ends a touch without an exit event.</summary>
    public bool IsStale => A.Epoch != EpochA || B.Epoch != EpochB;

    public static ColliderPair Of(Collider a, Collider b) =>
        a.InstanceId < b.InstanceId ? new(a, b, a.Epoch, b.Epoch) : new(b, a, b.Epoch, a.Epoch);

    public bool Equals(ColliderPair other) =>
        A == other.A && B == other.B && EpochA == other.EpochA && EpochB == other.EpochB;

    public override int GetHashCode() => A.InstanceId * 7919 + B.InstanceId;

    public int CompareTo(ColliderPair other) =>
        A != other.A ? A.InstanceId.CompareTo(other.A.InstanceId) : B.InstanceId.CompareTo(other.B.InstanceId);
}
