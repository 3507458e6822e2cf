using Housecat.Engine.Maths;

namespace Housecat.Game.Cat.Movement;

/// <summary>
/// Takes a walking cat round whatever is in its way, if it gets past: table legs, posts, door frames.
/// </summary>
internal sealed class Detours(PlayerMovement cat, Whiskers whiskers, Progress progress)
{
    /// <summary>Metres a second.</summary>
    public const float Speed = 1.2f;

    /// <summary>Metres to either side in which it looks for a way past something tall.</summary>
    private const float Widest = 0.24f;

    /// <summary>The same for what it could jump onto: it may want to, and then has to stay in front of it.</summary>
    private const float WidestBelowLedge = 0.08f;

    /// <summary>Metres above the feet: what the cat gets onto by a jump.</summary>
    private const float JumpReach = 0.66f;

    /// <summary>Metres down to what still counts as the same ground.</summary>
    private const float DeepestStep = 0.16f;

    /// <summary>Metres that have to be free beyond.</summary>
    private const float WayThrough = 0.16f;

    /// <summary>How far it gives way for each metre aside, to slide along what it meets at an angle.</summary>
    private const float Recoil = 0.5f;

    public Vector3 SlipPast(Vector3 velocity)
    {
        if (cat.IsInDirectZone || cat.IsPushingOff || cat.GroundVelocity != Vector3.Zero)
            return velocity;
        var wish = progress.Wish = velocity.WithY(0f);
        var isHeldUp = cat.IsReaching ? progress.IsStuck : progress.IsBlocked;
        return isHeldUp && wish != Vector3.Zero ? velocity + WayPast(wish.Normalized) * Speed : velocity;
    }

    /// <summary>
    /// To the nearer side on which the way is free, or zero. The cat steps off a shelf only if there is no way past on
    /// it.
    /// </summary>
    private Vector3 WayPast(Vector3 way)
    {
        if (whiskers.IsOpen(Vector3.Zero, way * WayThrough))
            return Vector3.Zero;
        var right = Vector3.Cross(Vector3.Up, way);
        var reach = whiskers.IsFree(JumpReach, Vector3.Zero, way * WayThrough) ? WidestBelowLedge : Widest;
        var overEdge = Vector3.Zero;
        for (var step = Whiskers.Accuracy; step <= reach; step += Whiskers.Accuracy)
            foreach (var side in new ReadOnlySpan<float>([1f, -1f]))
            {
                if (!whiskers.IsOpen((right * side - way * Recoil) * step, way * (WayThrough + Recoil * step)))
                    continue;
                if (whiskers.HasGround(right * (side * step), DeepestStep))
                    return right * side;
                if (overEdge == Vector3.Zero)
                    overEdge = right * side;
            }
        return overEdge;
    }
}
