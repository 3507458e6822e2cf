namespace Housecat.Game.Characters.Anatomy.Faces;

/// <summary>
/// Degrees: how high the lids' edges stand over the middle of the eyeball, and how far the upper one falls towards the
/// nose.
/// </summary>
public readonly record struct LidPose(float Upper, float Lower, float Slant)
{
    public static LidPose operator +(LidPose a, LidPose b) =>
        new(a.Upper + b.Upper, a.Lower + b.Lower, a.Slant + b.Slant);

    public static LidPose operator -(LidPose a, LidPose b) => a + b * -1;

    public static LidPose operator *(LidPose lids, float share) =>
        new(lids.Upper * share, lids.Lower * share, lids.Slant * share);
}
