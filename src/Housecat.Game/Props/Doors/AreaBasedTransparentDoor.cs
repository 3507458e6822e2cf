/*
 * Keeps one flag, which the cat's area events set, and each late frame moves the door's alpha
 * towards 1 or 0 to match. Construct must come before waking, which subscribes to the cat's agent.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Cat;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Props.Doors;

/// <summary>A door that fades out while the cat stands in one of the areas behind it.</summary>
public sealed class AreaBasedTransparentDoor : Behaviour
{
    private const float AlphaTolerance = 0.001f;

    private static readonly ShaderProperty BaseColor = "_BaseColor";

    internal MeshRenderer meshRenderer;
    internal List<DistanceCheckArea> distanceCheckAreas = [];

    /// <summary>Alpha a second.</summary>
    internal float transparencyChangeSpeed;

    private DistanceCheckAgent _catAgent;
    private Material _material;
    private bool _visible = true;
    private float _alpha = 1f;

    public void Construct(Locomotion cat) => _catAgent = cat.Presence;

    protected override void OnWake()
    {
        _material = meshRenderer.Material;
        // Entering a listed area clears the flag; an area that isn't listed leaves it as it was.
        _catAgent.OnAgentInArea += area => _visible &= !distanceCheckAreas.Contains(area);
        _catAgent.OnAgentLeaveArea += area => _visible |= distanceCheckAreas.Contains(area);
    }

    protected override void OnLateFrame()
    {
        var target = _visible ? 1f : 0f;
        var hasArrived = MathF.Abs(_alpha - target) <= AlphaTolerance;
        // The test uses the alpha from before this frame's move, so drawing stops one frame after
        // the alpha reaches 0, but resumes in the first frame after the flag turns back.
        meshRenderer.ForceRenderingOff = hasArrived && !_visible;
        if (hasArrived)
            return;

        _alpha = Scalar.MoveTowards(_alpha, target, transparencyChangeSpeed * Time.FixedDeltaTime);
        _material.SetColour(BaseColor, Colour.White.WithAlpha(_alpha));
    }
}
