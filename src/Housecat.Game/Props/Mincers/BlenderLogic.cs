/*
 * Fits the shared bowl blender with a button, an upright blade axis and an outlet. The base class
 * takes Press, BladeAxis, Steer and Deliver from here, and Deliver passes the work on to the
 * extruder, which OnStart launches with its settings. Tubes that the extruder makes are announced
 * again through OnTubeCreated, but only while this is enabled.
 */
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Blenders;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Props.Mincers;

/// <summary>The butcher's blender, whose outlet pushes what it has minced out as strands.</summary>
public sealed class BlenderLogic : BowlBlender
{
    internal ButtonAngular blenderButton;
    internal ExtruderMachine extruderMachine;

    [SetByContent]
    internal float extrudeTubeScale = 0.02f;

    /// <summary>Metres a second along the nozzle's forward axis.</summary>
    [SetByContent]
    internal float extrudeTubeSpeed = -0.02f;
    internal float extrudeCreateChainTime = 0.02f;

    public event Action<ExtrudedTube>? OnTubeCreated;

    protected override float Press => blenderButton.PressProgress;
    protected override Vector3 BladeAxis => Vector3.Up;

    /// <summary>
    /// Draws food towards the blender's vertical axis at its own height, closing 2% of the gap in a
    /// frame of 0.02 seconds.
    /// </summary>
    protected override void Steer(Transform food) =>
        food.Position = Vector3.LerpClamped(food.Position, Transform.Position.WithY(food.Position.Y), Time.DeltaTime);

    /// <summary>
    /// The product is 0 unless the button is pressed and something is being cut, and a half press
    /// halves it.
    /// </summary>
    protected override void Deliver(float press, float cutting) => extruderMachine.OnDive(press * cutting, cutSurfaces);

    protected override void OnStart() =>
        extruderMachine.Launch(extrudeTubeScale, extrudeTubeSpeed, extrudeCreateChainTime);

    protected override void OnEnable()
    {
        base.OnEnable();
        extruderMachine.OnTubeCreated += Report;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        extruderMachine.OnTubeCreated -= Report;
    }

    private void Report(ExtrudedTube tube) => OnTubeCreated?.Invoke(tube);
}
