/*
 * Edits the list of spawn points and cuts a rope in two. SplitAt has Piece clone the whole object
 * for each half, give the clone a straight spawn curve and let its connections adapt before it is
 * spawned, and only then destroys the old object. A rope is cut once at most, and CanTouch throws
 * if its job is still running.
 */
using Housecat.Engine.Maths;

namespace Housecat.Toolkit.Ropes;

// Changing the spawn curve, and cutting the rope in two.
public sealed partial class Rope
{
    private bool wasSplit;

    /// <summary>Adds a point a metre further along.</summary>
    public void PushSpawnPoint() =>
        spawnPoints.Add(
            spawnPoints switch
            {
                [.., var before, var last] => last + (last - before).Normalized,
                [var only] => only + Vector3.UnitX,
                _ => Vector3.UnitX,
            }
        );

    public void PopSpawnPoint()
    {
        // Initialize needs two points, so the last two stay.
        if (spawnPoints.Count > 2)
            spawnPoints.RemoveAt(spawnPoints.Count - 1);
    }

    /// <summary>
    /// Replaces it with two straight ropes, cut after that particle. A piece of one particle is not made.
    /// </summary>
    public void SplitAt(int index, Rope?[]? newRopes = null)
    {
        if (wasSplit || newRopes is { Length: not 2 } || !CanTouch(index))
            return;

        wasSplit = true;
        var (first, second) = (Piece(0, index, "_split0"), Piece(index + 1, Points.Length - 1, "_split1"));
        SceneObject.Destroy();
        if (newRopes is not null)
            (newRopes[0], newRopes[1]) = (first, second);
    }

    private Rope? Piece(int first, int last, string suffix)
    {
        if (last <= first)
            return null;

        var copy = SceneObject.Clone();
        copy.Name = SceneObject.Name + suffix;
        var piece = copy.Require<Rope>();
        // Length is shared out by particles, so that the pieces add up to the whole: a rope of 11
        // particles and 1.1 m, cut after particle 4, gives 0.5 m and 0.6 m.
        var length = _measurements.realCurveLength * (last - first + 1) / Points.Length;
        var end = Points[first] + (Points[last] - Points[first]).Normalized * length;
        piece.isLoop = false;
        // These are in this object's space, which the clone shares because it gets the same
        // position, rotation and world scale below.
        piece.spawnPoints = [Transform.InverseTransformPoint(Points[first]), Transform.InverseTransformPoint(end)];
        copy.Transform.LocalScale = Transform.LossyScale;
        // Sent before the spawn, so that a connection has its new ropeLocation by the time the
        // piece's Initialize reads it.
        copy.Send(nameof(RopeConnection.OnRopeSplit), new OnSplitParams(first, last, _measurements));
        Scene.Spawn(copy, Transform.Position, Transform.Rotation);
        return piece;
    }
}
