using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Interaction.Aiming;
using Housecat.Game.Interaction.Hitting;

namespace Housecat.Game.Props.Controls;

/// <summary>
/// Turns a pivoted panel to its other face at a use or a swipe, and squares it up when it has been brushed against.
/// </summary>
public sealed class BoardTurner : InteractableObject, IHitInteractable
{
    /// <summary>Degrees.</summary>
    private const float Square = 1f;
    private const float HalfTurn = 180f;

    /// <summary>How many times the angle left it turns in a second.</summary>
    private const float Briskness = 5f;

    /// <summary>Its forward axis is one of the two facings.</summary>
    internal Transform _stand;

    private float? _goal;

    private Rigidbody Panel => field ??= Require<Rigidbody>();

    private float Yaw => Vector3.SignedAngle(_stand.Forward, Transform.Forward, Vector3.Up);

    private float NearestFace => MathF.Round(Yaw / HalfTurn) * HalfTurn;

    public override bool Interact()
    {
        _goal ??= NearestFace + HalfTurn;
        return true;
    }

    public void OnHitInteract() => Interact();

    protected override void OnPhysicsStep()
    {
        var left = Scalar.DeltaAngle(Yaw, _goal ?? NearestFace);
        if (MathF.Abs(left) < HalfTurn / 4)
            _goal = null;
        if (MathF.Abs(left) > Square)
            Panel.AngularVelocity = Vector3.Up * (left * Scalar.DegToRad * Briskness);
    }
}
