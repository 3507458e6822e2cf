using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Breaking;

namespace Housecat.Game.Props.Eggs;

/// <summary>Puts a prepared object in the place of an egg when that breaks.</summary>
public sealed class EggSpawner : Component
{
    internal Breakable Breakable;
    internal SceneObject Spawnable;

    /// <summary>Metres above the spawner.</summary>
    internal float VerticalOffset = 0.1f;

    protected override void OnWake() => Breakable.OnBreak += Hatch;

    protected override void OnDestroy() => Breakable.OnBreak -= Hatch;

    private void Hatch(Breakable egg, Rigidbody[] parts)
    {
        Spawnable.Transform.SetPose(Transform.Position + Vector3.Up * VerticalOffset, Quaternion.Identity);
        Spawnable.SetActive(true);
        egg.SceneObject.SetActive(false);
    }
}
