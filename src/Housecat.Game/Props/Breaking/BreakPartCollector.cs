/*
 * Listens to each Breakable found at waking, and keeps a list of the parts from breaks of type
 * Break, held to a cap. Collect first undoes the removal of returning parts with Restore, then
 * sends random loose ones through Remove to make room, and lists the new ones last. The two share
 * _removed, where Remove stores what Restore needs to undo it.
 */
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Physics;
using Housecat.Engine.Routines;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Breaking;

/// <summary>
/// Caps the loose fragments of a scene: when a break would pass the cap, old ones shrink away at random.
/// </summary>
public sealed class BreakPartCollector : Behaviour
{
    private const float ShrinkSeconds = 1f;

    // Switching off is spread out, so that no frame does it all.
    private const int SoonestSwitchOff = 2;
    private const int LatestSwitchOff = 99;

    internal int _maxCountOfParts = 100;

    private readonly List<Rigidbody> _collectionOfParts = [];

    /// <summary>What has shrunk away, as it was before.</summary>
    private readonly Dictionary<Rigidbody, (Vector3 Scale, Routine SwitchOff)> _removed = [];
    private Breakable[] _breakables = [];

    protected override void OnWake() => _breakables = Scene.FindAll<Breakable>();

    protected override void OnEnable()
    {
        foreach (var breakable in _breakables)
            breakable.OnBreak += Collect;
    }

    protected override void OnDisable()
    {
        foreach (var breakable in _breakables)
            breakable.OnBreak -= Collect;
    }

    private void Collect(Breakable breakable, Rigidbody[] parts)
    {
        if (breakable.PartingType != PartingType.Break)
            return;

        // What was mended and breaks again is listed already, or has had to make room.
        foreach (var part in parts)
            Restore(part);
        // A part still listed from an earlier break would otherwise count twice, and could be
        // picked to go just as it flies off.
        _collectionOfParts.RemoveAll(parts.Contains);
        var loose = _collectionOfParts.FindAll(part => part.IsDestroyed || !IsHeld(part));
        // Held parts are not picked, so the list can pass the cap when too few are loose. With 95
        // listed, 10 new and a cap of 100, five go.
        while (loose.Count > 0 && _collectionOfParts.Count + parts.Length > _maxCountOfParts)
        {
            var index = Random.Range(0, loose.Count);
            Remove(loose[index]);
            _collectionOfParts.Remove(loose[index]);
            loose.RemoveAt(index);
        }

        _collectionOfParts.AddRange(parts);
    }

    private static bool IsHeld(Rigidbody part) =>
        part.Get<SurfaceMarker>() is { IsGrabbed: true } or { IsMouthGrabbed: true };

    private void Remove(Rigidbody part)
    {
        if (part.IsDestroyed)
            return;

        (part.UsesGravity, part.IsKinematic) = (false, true);
        SetPresent(part, false);
        var switchOff = After(
            Random.Range(SoonestSwitchOff, LatestSwitchOff + 1),
            () => part.SceneObject.SetActive(false)
        );
        // The scale has to be noted before the tween starts to change it.
        _removed[part] = (part.Transform.LocalScale, switchOff);
        part.Transform.TweenScale(0f, ShrinkSeconds);
    }

    private void Restore(Rigidbody part)
    {
        if (!_removed.Remove(part, out var before))
            return;

        // A switch-off still pending would hide the part after its new break, and a running tween
        // would go on shrinking it. Gravity and motion need no undoing here, as Breakable sets
        // them before it raises OnBreak.
        before.SwitchOff.Stop();
        part.Transform.KillTweens();
        part.Transform.LocalScale = before.Scale;
        SetPresent(part, true);
    }

    private static void SetPresent(Rigidbody part, bool isPresent)
    {
        part.GetInChildren<Renderer>()?.Enabled = isPresent;
        part.GetInChildren<Collider>()?.Enabled = isPresent;
        part.GetInChildren<SurfaceMarker>()?.Enabled = isPresent;
    }
}
