/*
 * Turns a speed and a direction flag, both set from outside, into one distance per frame, and
 * moves the wheels and the tread texture by it so that they keep pace. Nothing moves at a speed of
 * zero or less, so reversing goes through IsMoveForward and not through a negative speed.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Robots;

/// <summary>One track: it scrolls its tread and spins its wheels at the speed that the drive gives it.</summary>
public sealed class Caterpillar : Behaviour
{
    public float CurrentRotationSpeed;
    public bool IsMoveForward = true;

    internal Transform _frontWheel;
    internal Transform _backWheel;

    // Degrees for each unit of tread.
    internal float _frontWheelRotationMultiplier = 120f;
    internal float _backWheelRotationMultiplier = 160f;
    internal ShaderProperty _mainTexture = "_BaseMap";

    private Material _caterpillarMaterial;

    public bool IsCaterpillarMoving => CurrentRotationSpeed > 0f;

    protected override void OnWake() => _caterpillarMaterial = Require<Renderer>().Material;

    protected override void OnFrame()
    {
        if (!IsCaterpillarMoving)
            return;
        // At speed 0.5 and a frame of 0.02 seconds this is 0.01, which turns the front wheel 1.2
        // degrees and the back one 1.6.
        var travel = CurrentRotationSpeed * Time.DeltaTime * (IsMoveForward ? 1f : -1f);
        _frontWheel.Rotate(Vector3.Right * travel * _frontWheelRotationMultiplier);
        _backWheel.Rotate(Vector3.Right * travel * _backWheelRotationMultiplier);
        var offset = _caterpillarMaterial.GetTextureOffset(_mainTexture);
        // Wrapping keeps the offset from growing without end: 0.005 less 0.01 becomes 0.995.
        _caterpillarMaterial.SetTextureOffset(_mainTexture, offset with { Y = Scalar.Repeat(offset.Y - travel, 1f) });
    }
}
