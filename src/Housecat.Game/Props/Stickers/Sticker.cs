using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Engine.Tweening;
using Housecat.Engine.UI;
using Housecat.Game.World.Surfaces;

namespace Housecat.Game.Props.Stickers;

/// <summary>
/// A label on a sprung slide. It grips what it meets, and stays there once the machine has been pushed far enough in.
/// </summary>
public sealed partial class Sticker : Behaviour
{
    /// <summary>Of the slide's lower limit.</summary>
    private const float PressShare = 0.8f;

    // Seconds.
    private const float DelayWhenNew = 0.8f;
    private const float SlideTime = 0.5f;
    private const float FlipTime = 0.3f;

    /// <summary>Turns flat once the sticker is out.</summary>
    internal Transform flipPart;
    internal Label costLabel;
    internal float articulationStiffnessDefault = 1000;
    internal float articulationStiffnessJointed = 100;

    /// <summary>The slide's lower and upper limit, in metres.</summary>
    internal Vector2 jointMoveLimits;

    /// <summary>Where it waits on the slide.</summary>
    internal float defaultLimit = 0.02f;

    private Quaternion? startFlipPartRot;
    private StickerMachine? stickerMachine;
    private Tween? _showing;
    private float stickDelay;

    /// <summary>It is stuck for good.</summary>
    public event Action<RaycastHit>? OnStickered;

    /// <summary>It has gripped a surface.</summary>
    public event Action? OnJointed;

    public bool IsStickered { get; private set; }

    public bool IsJointed { get; private set; }

    public Collider[] Colliders => field ??= GetAllInChildren<Collider>(includeInactive: true);

    public ArticulationBody ArticulationBody => field ??= Require<ArticulationBody>();

    public void Initialize()
    {
        _showing?.Kill();
        DropJoint();
        Require<SurfaceMarker>().SurfaceType = SurfaceType.Dynamic;
        (IsStickered, IsJointed, stickDelay) = (false, false, DelayWhenNew);
        (ArticulationBody.IsImmovable, ArticulationBody.Enabled) = (false, true);
        SetSlide(articulationStiffnessDefault, jointMoveLimits.Y);
        ChangeCollidersState(true);
    }

    public void Show(StickerMachine machine)
    {
        (stickerMachine, stickDelay) = (machine, SlideTime);
        costLabel.Text = $"{machine.Cost}$";
        flipPart.LocalRotation = startFlipPartRot ??= flipPart.LocalRotation;
        _showing = Tweens
            .Value(
                jointMoveLimits.Y,
                defaultLimit,
                SlideTime,
                target => ArticulationBody.SetDriveTarget(Axis.X, target)
            )
            .For(this)
            .OnComplete(() => _showing = flipPart.TweenLocalRotation(Quaternion.Identity, FlipTime));
    }

    public void ChangeCollidersState(bool isOn)
    {
        foreach (var collider in Colliders)
            collider.Enabled = isOn;
    }

    /// <summary>Sticks it where the machine struck, however easily that gives way.</summary>
    public void Press(RaycastHit hit)
    {
        if (stickerMachine is null || IsStickered)
            return;

        DropJoint();
        Grip(hit, stickerMachine.Transform.Rotation);
        Stick(ConnectJoint!.Transform);
    }

    protected override void OnPhysicsStep()
    {
        stickDelay = MathF.Max(stickDelay - Time.DeltaTime, 0);
        if (stickDelay == 0 && !IsJointed && stickerMachine is not null && FeelForSurface(out var hit))
            Grip(hit, stickerMachine.Transform.Rotation);
    }

    protected override void OnFrame()
    {
        if (
            IsJointed
            && !IsStickered
            && ConnectJoint.IsAlive()
            && ArticulationBody.JointPosition[0] <= jointMoveLimits.X * PressShare
        )
            Stick(ConnectJoint.Transform);
    }

    private void Stick(Transform holder)
    {
        IsStickered = true;
        ArticulationBody.Enabled = false;
        Transform.SetParent(holder);
        _showing?.Kill();
        flipPart.LocalRotation = Quaternion.Identity;
        LieFlat();
        DropJoint();
        Require<SurfaceMarker>().SurfaceType = SurfaceType.Static;
        ChangeCollidersState(false);
        OnStickered?.Invoke(stickeredHit);
    }

    /// <summary>
    /// A held machine passes through things, so the sticker may have been pushed in behind the surface.
    /// </summary>
    private void LieFlat()
    {
        // Metres: nearer, what is round would come through it.
        const float Proud = 0.013f;
        var outwards = Transform.Parent!.TransformDirection(_localNormal);
        Transform.SetPose(
            Transform.Parent.Position + outwards * Proud,
            Quaternion.FromTo(Transform.Forward, -outwards) * Transform.Rotation
        );
    }

    private void SetSlide(float stiffness, float target) =>
        ArticulationBody.XDrive = ArticulationBody.XDrive with
        {
            LowerLimit = jointMoveLimits.X,
            UpperLimit = jointMoveLimits.Y,
            Stiffness = stiffness,
            Target = target,
        };
}
