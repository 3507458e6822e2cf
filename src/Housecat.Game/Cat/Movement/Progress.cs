using Housecat.Engine.Maths;

namespace Housecat.Game.Cat.Movement;

/// <summary>Knows whether the cat gets on where it wants to.</summary>
internal sealed class Progress
{
    /// <summary>The part of its speed below which it doesn't.</summary>
    private const float Blocked = 0.25f;

    /// <summary>Seconds without getting on before the cat looks for another way.</summary>
    private const float Patience = 0.06f;

    /// <summary>The same if there is something before it that it may have stopped for.</summary>
    private const float PatienceAtThings = 0.5f;

    /// <summary>Metres a second: a cat that wants to be faster, and isn't, is held up.</summary>
    private const float HeldUpSpeed = 0.5f;

    private Vector3 _lastPlace;
    private float _blockedFor;

    /// <summary>The velocity with which it wants to get on in this step.</summary>
    public Vector3 Wish { get; set; }

    public bool IsBlocked => _blockedFor > Patience;

    public bool IsStuck => _blockedFor > PatienceAtThings;

    /// <summary>It pushed against something as it left the ground.</summary>
    public bool IsHeldUp { get; private set; }

    public void Feel(Vector3 place, float seconds)
    {
        var isBlocked =
            Wish != Vector3.Zero && Vector3.Dot(place - _lastPlace, Wish) < Blocked * Wish.LengthSquared() * seconds;
        _blockedFor = isBlocked ? _blockedFor + seconds : 0f;
        Wish = Vector3.Zero;
    }

    public void Remember(Vector3 place, Vector3 velocity, bool isFlying, float seconds)
    {
        if (!isFlying)
            IsHeldUp =
                velocity.WithY(0f).Length() > HeldUpSpeed && Ground.Distance(place, _lastPlace) / seconds < HeldUpSpeed;
        _lastPlace = place;
    }
}
