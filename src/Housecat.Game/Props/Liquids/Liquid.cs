/*
 * Each frame turns the vessel's movement since the last frame into a wobble, and hands that and
 * the fill plane to the material. Slosh builds up an amplitude from the pushes, lets it die away
 * and multiplies it by a smoothed sine. The pose is stored at the end of OnFrame, because both
 * velocities are differences from it.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Liquids;

/// <summary>Keeps a drink's surface level in its vessel, and lets it slosh after the vessel has moved.</summary>
public sealed class Liquid : Behaviour
{
    private const float FastestSlosh = 10f;
    private const float CompensationRate = 10f;
    private const float VerticalShare = 0.2f;

    /// <summary>A turn whose quaternion has a greater w than this is too small to count.</summary>
    private const float StillTurn = 0.9995117f;

    public static readonly ShaderProperty WobbleX = "_WobbleX";
    public static readonly ShaderProperty WobbleZ = "_WobbleZ";
    public static readonly ShaderProperty FillPlane = "_FillAmount";

    /// <summary>Metres by which the surface is lowered: at 0.5 it passes through the middle of the mesh.</summary>
    [SetByContent]
    public float fillAmount = 0.5f;

    internal UpdateMode updateMode;
    internal float MaxWobble = 0.03f;

    /// <summary>Cycles a second.</summary>
    internal float WobbleSpeedMove = 1f;
    internal float Recovery = 1f;
    internal float Thickness = 1f;

    /// <summary>How much the surface follows the mesh's lowest point. It visits every vertex in every frame.</summary>
    internal float CompensateShapeAmount;
    internal Mesh? mesh;
    internal MeshRenderer? rend;

    private Vector3[] _vertices = [];
    private Vector3 _lastPosition;
    private Quaternion _lastRotation;
    private Vector3 _velocity;
    private Vector3 angularVelocity;
    private Vector2 _amplitude;
    private Vector2 _wobble;
    private float _sine;
    private float _time = 0.5f;
    private float _compensation;

    public enum UpdateMode
    {
        Normal = 0,
        UnscaledTime = 1,
    }

    public void SetFillAmount(float amount) => fillAmount = amount;

    protected override void OnStart()
    {
        rend ??= Require<MeshRenderer>();
        mesh ??= rend.Mesh!;
        _vertices = mesh.GetPositions();
        (_lastPosition, _lastRotation) = (Transform.Position, Transform.Rotation);
    }

    protected override void OnFrame()
    {
        var seconds = updateMode switch
        {
            UpdateMode.Normal => Time.DeltaTime,
            UpdateMode.UnscaledTime => Time.UnscaledDeltaTime,
            _ => 0f,
        };
        _time += seconds;
        // Slosh divides by this time, so a frame of no length leaves the wobble as it was.
        if (seconds != 0f)
            Slosh(seconds);

        var material = rend!.SharedMaterial;
        material.SetFloat(WobbleX, _wobble.X);
        material.SetFloat(WobbleZ, _wobble.Y);
        material.SetVector(FillPlane, FillPosition(seconds));
        (_lastPosition, _lastRotation) = (Transform.Position, Transform.Rotation);
    }

    private void Slosh(float seconds)
    {
        // With Recovery at 1, a frame of 0.02 seconds keeps 98% of the amplitude. The clamp stops
        // a long frame from turning it negative.
        _amplitude *= 1f - Scalar.Clamp01(seconds * Recovery);
        // Uses the speeds measured in the previous frame, as they are renewed only below. Faster
        // movement makes the sine follow more closely, and Thickness is the least rate.
        var rate = Scalar.Clamp(_velocity.Length() + angularVelocity.Length(), Thickness, FastestSlosh);
        _sine = Scalar.Lerp(_sine, MathF.Sin(_time * MathF.Tau * WobbleSpeedMove), seconds * rate);
        _wobble = _amplitude * _sine;

        // Last minus current points against the movement, so the liquid lags behind its vessel.
        _velocity = (_lastPosition - Transform.Position) / seconds;
        angularVelocity = MeasureSpin();
        var both = VerticalShare * _velocity.Y + angularVelocity.Y;
        var push = new Vector2(_velocity.X + angularVelocity.Z + both, _velocity.Z + angularVelocity.X + both);
        // A push of 3 counts as 1, which adds 0.03 at the default MaxWobble.
        _amplitude += Vector2.Clamp(push, -Vector2.One, Vector2.One) * MaxWobble;
    }

    private Vector3 MeasureSpin()
    {
        var turn = Transform.Rotation * _lastRotation.Inverted;
        // W is the cosine of half the angle, so turns below about 3.6 degrees in a frame count as
        // none. This also keeps the sine below away from zero.
        if (MathF.Abs(turn.W) > StillTurn)
            return Vector3.Zero;
        var half = MathF.Acos(MathF.Abs(turn.W));
        // The vector part is the axis times the sine of half the angle. Dividing by that sine and
        // multiplying by the whole angle over the time gives radians a second. The sign of W picks
        // the shorter way round.
        var spin =
            new Vector3(turn.X, turn.Y, turn.Z)
            * (Scalar.Sign(turn.W) * 2f * half / (MathF.Sin(half) * Time.DeltaTime));
        // A zero Time.DeltaTime makes the division above infinite or undefined, which counts as no
        // spin.
        return spin.AllFinite ? spin : Vector3.Zero;
    }

    private Vector3 FillPosition(float seconds)
    {
        var centre = Transform.TransformPoint(mesh!.Bounds.Centre);
        var offset = fillAmount;
        if (CompensateShapeAmount > 0f)
        {
            // Closes 20% of the gap in a frame of 0.02 seconds, but all of it at once when no time
            // passes.
            _compensation = Scalar.Lerp(
                _compensation,
                centre.Y - LowestHeight(),
                seconds == 0f ? 1f : CompensationRate * seconds
            );
            offset -= _compensation * CompensateShapeAmount;
        }
        // Relative to the object's position but along the world's axes, so tilting the vessel does
        // not tilt the direction in which the surface is lowered.
        return centre - Transform.Position - Vector3.Up * offset;
    }

    private float LowestHeight()
    {
        // A mesh without vertices gives 0 instead of the huge starting value.
        var lowest = _vertices.Length == 0 ? 0f : float.MaxValue;
        foreach (var vertex in _vertices)
            lowest = MathF.Min(lowest, Transform.TransformPoint(vertex).Y);
        return lowest;
    }
}
