/*
 * Each repair names a device type and the one call that finishes it; the base classes look the
 * device up in Init and make the call a short delay after RealizeState, if StateIndex is 1. The
 * car crash derives from ScenePoint directly and acts inside RealizeState, so it is done before
 * the delayed repairs requested in the same pass.
 */
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Cars;
using Housecat.Game.Props.Cars.Screws;
using Housecat.Game.Props.Cars.Tyres;
using Housecat.Game.Props.Doors;

namespace Housecat.Game.Quests.ScenePoints.Cars;

/// <summary>Finishes the job on the scene's one device of a kind.</summary>
public abstract class RepairScenePoint<T> : TargetsScenePoint<T>
    where T : Component
{
    /// <summary>
    /// A null here, for a device the scene lacks, is dropped by OfType in TargetsScenePoint, and
    /// the point then does nothing.
    /// </summary>
    protected sealed override IEnumerable<T?> FindTargets() => [Scene.Find<T>()];
}

public sealed class ScenePointCarDentFix : RepairScenePoint<CarDentLogic>
{
    protected override void Change(CarDentLogic target) => target.HandleCarDentFixed();
}

public sealed class ScenePointGloveBoxFix : RepairScenePoint<GloveBoxLogic>
{
    protected override void Change(GloveBoxLogic target) => target.FixGloveBox();
}

public sealed class ScenePointInflateTire : RepairScenePoint<TireInflator>
{
    protected override void Change(TireInflator target) => target.CompleteInflation(fromScenePoint: true);
}

public sealed class ScenePointSawOffSpoiler : RepairScenePoint<SpoilerLogic>
{
    protected override void Change(SpoilerLogic target) => target.HandleSawingCompleted();
}

public sealed class ScenePointWheelBolts : RepairScenePoint<WheelAxleLogic>
{
    protected override void Change(WheelAxleLogic target) => target.ScrewInBolts();
}

/// <summary>At once, so that the repairs that follow find the car where it ended up.</summary>
public sealed class ScenePointCarCrash : ScenePoint
{
    private CarLogic? _carLogic;

    public override void Init() => _carLogic = Scene.Find<CarLogic>();

    public override void RealizeState()
    {
        // Other states change nothing: going back to 0 does not undo a crash.
        if (StateIndex == 1)
            _carLogic?.LoadCrashed();
    }
}

public sealed class ScenePointShaftDoor : RepairScenePoint<ShaftDoor>
{
    protected override void Change(ShaftDoor target) => target.OpenDoor();
}
