/*
 * Contact with the cat only renews a timer. Each frame counts it down and, while it lasts, writes
 * this zone and its directions into the shared PlayerMovement; once it runs out, or the zone is
 * disabled, that claim is withdrawn. Construct must come first, as even a frame without contact
 * reads PlayerMovement.
 */
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Cat.Movement;

/// <summary>A trigger volume in which the cat's input moves it along a set direction, as on a pole.</summary>
public sealed class MoveDirectionZone : Behaviour
{
    internal Transform directionPoint;
    internal MoveState moveState;

    /// <summary>Seconds for which the cat still counts as inside.</summary>
    internal float undetectDelay = 0.2f;

    private PlayerMovement _playerMovement;
    private float currentUndetectDelay;
    private bool isPlayerIn;

    [Uncalled]
    public Vector3 MoveDirection => directionPoint.Up;

    public Quaternion Rotation => directionPoint.Rotation;

    [Uncalled]
    public MoveState MoveState => moveState;

    public void Construct(PlayerMovement playerMovement) => _playerMovement = playerMovement;

    protected override void OnTriggerStay(Collider other)
    {
        if (other.GetInParent<PlayerMovement>() is null)
            return;
        isPlayerIn = true;
        // Bridges frames without a physics step: 0.2 seconds last about 12 frames at 60 a second.
        currentUndetectDelay = undetectDelay;
    }

    protected override void OnFrame()
    {
        currentUndetectDelay -= Time.DeltaTime;
        if (currentUndetectDelay <= 0f)
            LetGo();
        if (!isPlayerIn)
            return;
        _playerMovement.Zone = this;
        _playerMovement.IsInDirectZone = true;
        _playerMovement.DirectInZone = directionPoint.Forward;
        _playerMovement.RotationInZone = Rotation;
    }

    protected override void OnDisable() => LetGo();

    private void LetGo()
    {
        isPlayerIn = false;
        // An idle zone comes here in every frame, so it must not clear the claim of another that
        // holds the cat.
        if (_playerMovement.Zone == this)
            (_playerMovement.Zone, _playerMovement.IsInDirectZone) = (null, false);
    }
}
