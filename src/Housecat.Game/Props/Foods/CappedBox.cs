using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Props.Foods;

/// <summary>Keeps the pellets in its trigger out of play for as long as its cap is on.</summary>
public sealed class CappedBox : Behaviour
{
    internal ArticulationAttacher _capAttacher;

    /// <summary>Those that it starts with; others join as they drop in.</summary>
    internal List<Pellet> _pellets = [];

    private BoxCollider Inside => field ??= Array.Find(GetAll<BoxCollider>(), box => box.IsTrigger)!;

    public void OnCapAttached(ArticulationAttacher attacher)
    {
        // The cap's own push may have shaken one out of the trigger's count.
        _pellets = [.. _pellets.Union(Scene.FindAll<Pellet>().Where(IsInside))];
        foreach (var pellet in _pellets)
        {
            pellet.ObjectActivityController.IsCatNearby = false;
            pellet.ObjectActivityController.DeactivateObject(isFirstRun: false, force: false);
            pellet.SceneObject.SetActive(false);
            pellet.Transform.SetParent(Transform);
        }
    }

    public void OnCapDetached(ArticulationAttacher attacher)
    {
        foreach (var pellet in _pellets)
        {
            pellet.SceneObject.SetActive(true);
            pellet.Transform.SetParent(null);
            pellet.ObjectActivityController.IsCatNearby = true;
            pellet.ObjectActivityController.DisableDeactivationCoroutines();
            pellet.ObjectActivityController.ActivateObject();
        }
    }

    protected override void OnStart() => OnCapAttached(_capAttacher);

    protected override void OnEnable()
    {
        _capAttacher.OnChildAttached += OnCapAttached;
        _capAttacher.OnChildDetached += OnCapDetached;
    }

    protected override void OnDisable()
    {
        _capAttacher.OnChildAttached -= OnCapAttached;
        _capAttacher.OnChildDetached -= OnCapDetached;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.GetInParent<Pellet>() is not { } pellet)
            return;
        pellet.IsInBox = true;
        if (!_pellets.Contains(pellet))
            _pellets.Add(pellet);

        // It dropped in as the cap went on.
        if (_capAttacher.IsKeyAttached)
            OnCapAttached(_capAttacher);
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.GetInParent<Pellet>() is { } pellet && _pellets.Remove(pellet))
            pellet.IsInBox = false;
    }

    private bool IsInside(Pellet pellet) =>
        new Bounds(Inside.Centre, Inside.Size).Contains(Transform.InverseTransformPoint(pellet.Transform.Position));
}
