using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers;

namespace Housecat.Game.Props.Eggs;

/// <summary>Lets the eggs drop out of the attachers beside it when the tray is turned over.</summary>
public sealed class EggTrayDeattacher : Behaviour
{
    /// <summary>How far its up axis must point down, as a cosine.</summary>
    internal float dettachDot = 0.5f;

    private ArticulationAttacher[] articulationAttachers = [];

    protected override void OnWake() => articulationAttachers = GetAll<ArticulationAttacher>();

    protected override void OnFrame()
    {
        if (Vector3.Dot(Transform.Up, Vector3.Down) < dettachDot)
            return;

        foreach (var attacher in articulationAttachers)
            if (attacher.IsKeyAttached)
                attacher.DetachKey(isPermanent: false);
    }
}
