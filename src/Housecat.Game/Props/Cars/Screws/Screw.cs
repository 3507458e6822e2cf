using Housecat.Engine.Maths;
using Housecat.Engine.Physics;
using Housecat.Engine.Physics.Articulations;
using Housecat.Engine.Scenes;
using Housecat.Game.Props.Attachers;
using Housecat.Game.World.Areas;

namespace Housecat.Game.Props.Cars.Screws;

public enum ScrewType
{
    WheelBolt = 0,
    GloveBoxScrew = 1,
}

/// <summary>Moves between two places as a tool turns it in or out.</summary>
public sealed class Screw : Component
{
    /// <summary>The part that is placed and turned, unless the screw is a link.</summary>
    internal Transform? _screwBody;

    /// <summary>If set, the screw moves by this link's Z drive.</summary>
    internal ArticulationBody? _screwArticulationBody;
    internal ScrewType _screwType;
    internal float _screwLevelOnStart;

    /// <summary>Local places of the moving part; only Z counts for a link.</summary>
    internal Vector3 _screwedPosition;
    internal Vector3 _unscrewedPosition;

    public event Action? ScrewedIn;

    [Uncalled]
    public event Action? ScrewedOut;

    public enum ScrewState
    {
        ScrewedIn = 0,
        InProgress = 1,
        ScrewedOut = 2,
    }

    public ScrewState State { get; private set; } = ScrewState.ScrewedOut;

    /// <summary>0 right out, 1 right in.</summary>
    public float ScrewLevel { get; private set; }

    public ScrewType ScrewType => _screwType;

    /// <summary>Where a tool turns it, in the world.</summary>
    public Vector3 Head => (_screwBody ?? Transform).Position;

    /// <summary>Turns it for one frame. False if it is at that end already, or has just got there.</summary>
    /// <param name="value">Level a second.</param>
    /// <param name="rotationSpeed">Degrees a second.</param>
    public bool TryScrew(float value, float rotationSpeed)
    {
        if ((value > 0f && State == ScrewState.ScrewedIn) || (value < 0f && State == ScrewState.ScrewedOut))
            return false;

        var level = ScrewLevel + Time.DeltaTime * value;
        if (level is < 0f or > 1f)
        {
            ChangeState(level < 0f ? ScrewState.ScrewedOut : ScrewState.ScrewedIn);
            return false;
        }

        Place(ScrewState.InProgress, level);
        _screwBody?.LocalRotation *= Quaternion.Euler(0f, 0f, rotationSpeed * Time.DeltaTime);
        return true;
    }

    public void ScrewIn()
    {
        Place(ScrewState.ScrewedIn, 1f);
        ScrewedIn?.Invoke();
        Get<RigidbodyAttacher>()?.DetachKey(isPermanent: true);
        GetInChildren<MagnetArea>()?.DisableArea();
    }

    public void ScrewOut()
    {
        Place(ScrewState.ScrewedOut, 0f);
        ScrewedOut?.Invoke();
    }

    public void ChangeState(ScrewState state)
    {
        if (state == ScrewState.ScrewedIn)
            ScrewIn();
        else if (state == ScrewState.ScrewedOut)
            ScrewOut();
    }

    // Not at the start: a hidden bolt that is shown and screwed in at once would start afterwards, and come out again.
    protected override void OnWake() =>
        Place(
            _screwLevelOnStart switch
            {
                0f => ScrewState.ScrewedOut,
                1f => ScrewState.ScrewedIn,
                _ => ScrewState.InProgress,
            },
            _screwLevelOnStart
        );

    private void Place(ScrewState state, float level)
    {
        (State, ScrewLevel) = (state, level);
        var place = Vector3.LerpClamped(_unscrewedPosition, _screwedPosition, level);
        if (_screwArticulationBody is { } link)
            link.SetDriveTarget(Axis.Z, place.Z);
        else
            _screwBody?.LocalPosition = place;
    }
}
