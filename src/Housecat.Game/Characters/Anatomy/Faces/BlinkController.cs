using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Characters.Anatomy.Faces;

/// <summary>Blinks now and then, unless the eyes are held shut or open.</summary>
[ExecutionOrder(AfterTheFace)]
public sealed class BlinkController : Behaviour
{
    private const int AfterTheFace = 10;

    /// <summary>Per second.</summary>
    private const float LidRate = 10;

    internal string _blendshapeName = "Blink";

    // Seconds.
    internal Vector2 _intervalRange = new(2, 5);
    internal Vector2 _durationRange = new(0.3f, 0.4f);

    /// <summary>
    /// Never opens the lids further than the expression has them. Something must then set that shape every frame.
    /// </summary>
    internal bool _compareWithBlendshape;

    private ActorFace _actorFace;
    private float _blinkStart;
    private float _blinkEnd;
    private float _lid;

    public bool IsForceClosed { get; set; }
    public bool IsForceOpen { get; set; }

    public void Construct(ActorFace actorFace) => _actorFace = actorFace;

    protected override void OnLateFrame()
    {
        var shapes = _actorFace.BlendshapeAnimator;
        _lid = Scalar.Lerp(
            _lid,
            IsForceOpen ? 0
                : IsForceClosed ? 1
                : BlinkCurve(),
            LidRate * Time.DeltaTime
        );
        if (_compareWithBlendshape)
            _lid = MathF.Max(_lid, shapes.GetBlendShape(_blendshapeName));
        shapes.SetBlendShape(_blendshapeName, _lid);
    }

    private float BlinkCurve()
    {
        if (Time.Now > _blinkEnd)
        {
            _blinkStart = Time.Now + _intervalRange.RandomBetween();
            _blinkEnd = _blinkStart + _durationRange.RandomBetween();
        }
        var progress = Scalar.InverseLerp(_blinkStart, _blinkEnd, Time.Now);
        return Scalar.Clamp01(1 - 2 * MathF.Pow(MathF.Cos(progress * MathF.PI), 4));
    }
}
