/*
 * Works out the height of the surface from the fill and the tilt, then drains what stands above
 * the lowest rim point. MeasureMotion runs first each frame, and its flags help to decide whether
 * CalculateLevel runs. TryPourOut comes after both, because it compares the heights that
 * CalculateLevel stored. Pouring is itself a reason to calculate again, so the surface sinks even
 * while the container is held still.
 */
using Housecat.Engine.Graphics.Materials;
using Housecat.Engine.Maths;
using Housecat.Engine.Particles;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Props.Liquids;

// Where the surface lies, and what runs over the rim.
public sealed partial class LiquidContainer
{
    private const float SameRotationDot = 0.999999f;
    private const float FloaterDepth = 0.001f;
    private const float SpoutAboveRim = 0.003f;
    private const float SpoutFollowing = 0.5f;
    private const float SplashFollowing = 0.1f;

    /// <summary>
    /// Below this fill, an excess of more than <see cref="SpillExcess"/> throws everything out at once.
    /// </summary>
    private const float SpillFill = 60f;
    private const float SpillExcess = 20f;
    private const float SharePouredInAFrame = 0.3f;
    private const float LeastExcess = 0.001f;
    private const float IntensityPerExcess = 2.5f;
    private const float HighestPouringFill = 99f;

    /// <summary>Metres from the volume's origin up to the surface, at which its shader cuts it off.</summary>
    public static readonly ShaderProperty LevelProperty = "_Level";

    /// <summary>Moved onto the surface.</summary>
    internal Transform _floater;
    internal ParticleSystem _bigSplash;

    /// <summary>Round the rim; children of the container.</summary>
    internal Transform[] _topPoints;

    /// <summary>Round the inner bottom.</summary>
    internal Transform[] _bottomPoints;

    private float _lowestTopY;
    private float _lowestBottomY;
    private float _liquidLevel;
    private float _fillAmountTemp;
    private Quaternion _previousRotation;
    private Vector3 _previousPosition;

    public bool IsRotated { get; private set; }
    public bool IsMoved { get; private set; }
    public bool IsPourOut { get; private set; }
    public bool IsCanCalculate => IsRotated || IsMoved || IsLiquidAdded || IsPourOut;

    /// <summary>The point furthest up (1) or down (-1); the first of equals.</summary>
    private static Transform Furthest(Transform[] points, int way)
    {
        // Needs at least one point. A way of -1 reverses the order: heights 0.2 and 0.1 compare as
        // -0.2 and -0.1, so 0.1 wins.
        var best = points[0];
        foreach (var point in points)
            if (point.Position.Y * way > best.Position.Y * way)
                best = point;
        return best;
    }

    /// <summary>
    /// Runs in the late update, so CalculateLevel works with the fill as it stood then and not with
    /// changes made since.
    /// </summary>
    private void RememberFill() => _fillAmountTemp = FillAmount;

    private void MeasureMotion()
    {
        // The dot product nears 1 as the rotations agree; a turn of less than about 0.16 degrees a
        // frame passes as still.
        IsRotated = Quaternion.Dot(Transform.Rotation, _previousRotation) <= SameRotationDot;
        IsMoved = !Vector3.Approximately(Transform.Position, _previousPosition);
        (_previousPosition, _previousRotation) = (Transform.Position, Transform.Rotation);
    }

    private void CalculateLevel()
    {
        var lip = Furthest(_topPoints, -1);
        var (bottom, top) = (Furthest(_bottomPoints, -1).Position, Furthest(_topPoints, 1).Position);
        (_lowestTopY, _lowestBottomY) = (lip.Position.Y, bottom.Y);
        // Metres above the lowest bottom point: with 0.1 from there to the highest rim point, a
        // fill of 50 gives 0.05.
        _liquidLevel = MathF.Max(top.Y - bottom.Y, 0f) * _fillAmountTemp / 100f;

        var surface = _lowestTopY < bottom.Y ? _lowestTopY : bottom.Y + _liquidLevel;
        _floater.SetPose(((bottom + top) / 2f).WithY(surface - FloaterDepth), Quaternion.Identity);
        _bubbles.Transform.Position = _boilingBubbles.Transform.Position = _floater.Position;
        _waterVolume.Material.SetFloat(LevelProperty, _floater.Position.Y - _waterVolume.Transform.Position.Y);
        if (IsRotated)
            PlaceStream(lip, bottom);
    }

    private void PlaceStream(Transform lip, Vector3 bottom)
    {
        var target = Transform.TransformPoint(lip.LocalPosition + Vector3.Up * SpoutAboveRim);
        // Each call covers half of the remaining way, which softens the jump when another rim
        // point becomes the lowest.
        _flowOobject.Position = Vector3.Lerp(_flowOobject.Position, target, SpoutFollowing);
        var outwards = Quaternion.LookRotation(_flowOobject.Position - bottom);
        var splash = _bigSplash.Transform;
        splash.SetPose(_flowOobject.Position, Quaternion.Slerp(splash.Rotation, outwards, SplashFollowing));
    }

    private void TryPourOut()
    {
        // The stream switches itself off at zero strength, so it runs on only if the pouring below
        // sets a strength again.
        _liquidFlow.FlowIntensity = 0f;
        IsPourOut = FillAmount > 0f && _lowestTopY < _lowestBottomY + _liquidLevel && !_liquidFlow.IsEndingEnabled;
        if (!IsPourOut)
            return;

        // The divisor is metres per per cent. With a fill of 80, a level of 0.08 and a lip 0.06
        // above the bottom, the rim holds 60, so the excess is 20 and 6 of it leaves in this
        // frame.
        var rimFill = (_lowestTopY - _lowestBottomY) / (_liquidLevel / FillAmount);
        var excess = FillAmount - rimFill;
        if (FillAmount < SpillFill && excess > SpillExcess)
        {
            _bigSplash.Play();
            FillAmount = 0f;
        }
        else if (rimFill > LeastFill)
        {
            // Taking a share each frame would only creep towards the rim, so the last sliver is
            // snapped to it.
            FillAmount = excess < LeastExcess ? rimFill : FillAmount - excess * SharePouredInAFrame;
            if (FillAmount < HighestPouringFill)
                (_liquidFlow.FlowIntensity, _liquidFlow.IsFlowEnabled) = (excess * IntensityPerExcess, true);
        }
        else
        {
            (FillAmount, IsPourOut) = (0f, false);
        }
    }
}
