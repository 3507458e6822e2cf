using Housecat.Engine.Graphics.Renderers;
using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Pranks.Mouths;

/// <summary>
/// A loose set of false teeth, whose two halves can glide between a mouth and their places in the set.
/// </summary>
public sealed class Dentures : Component
{
    internal SurfaceMarker _surfaceMarker;
    internal Rigidbody _rigidbody;
    internal MeshRenderer _upperDentures;
    internal MeshRenderer _bottomDentures;
    internal Transform _upperTarget;
    internal Transform _bottomTarget;

    /// <summary>How they squash on the way.</summary>
    internal Curve _scaleCurve = Curve.Constant(1);

    /// <summary>How much each axis follows the curve.</summary>
    internal Vector3 _scaleAxes = Vector3.One;

    public SurfaceMarker SurfaceMarker => _surfaceMarker;
    public Rigidbody Rigidbody => _rigidbody;

    [Uncalled]
    public MeshRenderer UpperDenturesMeshFilter => _upperDentures;

    [Uncalled]
    public MeshRenderer BottomDenturesMeshFilter => _bottomDentures;

    public static Vector3 LerpByAxes(Vector3 from, Vector3 to, Vector3 axes) =>
        Vector3.Lerp(from, to, Vector3.Clamp(axes, Vector3.Zero, Vector3.One));

    /// <param name="lerp">0 puts the half on the source, and 1 in its place in the set.</param>
    public void UpdateDentures(Transform source, bool isUpper, float lerp) =>
        UpdateDentures(
            (isUpper ? _upperDentures : _bottomDentures).Transform,
            source,
            isUpper ? _upperTarget : _bottomTarget,
            lerp
        );

    public void UpdateDentures(Transform half, Transform source, Transform target, float lerp)
    {
        half.SetPose(
            Vector3.LerpClamped(source.Position, target.Position, lerp),
            Quaternion.SlerpClamped(source.Rotation, target.Rotation, lerp)
        );
        half.LocalScale =
            LerpByAxes(Vector3.One, new Vector3(_scaleCurve.Evaluate(lerp)), _scaleAxes)
            * Vector3.LerpClamped(source.LossyScale, target.LossyScale, lerp);
    }
}
