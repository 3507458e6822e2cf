using Housecat.Engine.Maths;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Game.Props.Foods;

/// <summary>Bends the cat's head down to its food, and then back up, unless the player looks elsewhere.</summary>
internal sealed class FoodNod(PlayerMovement cat, PCInputListener input)
{
    /// <summary>Metres before the eyes.</summary>
    private const float Chin = 0.1f;

    // The share of the way to the food, and back up, that the nose goes in a second.
    private const float SinkingRate = 8f;
    private const float RisingRate = 5f;

    /// <summary>Degrees.</summary>
    private const float Risen = 0.5f;

    /// <summary>Degrees by which the player had bent the head before the food drew it down.</summary>
    private float? _tiltBefore;
    private bool _isDrawn;

    /// <summary>To be called in each frame in which the food draws the head down.</summary>
    public void BendTo(Vector3 food)
    {
        var way = food - cat.camera.Position;
        if (input.LookInput != Vector2.Zero || way.Y > 0f)
            return;

        _isDrawn = true;
        _tiltBefore ??= cat.View.HeadTilt;
        var ahead = cat.Transform.Forward;
        // Food that is already below the chin would spin the cat round.
        if (Vector3.Dot(way, ahead) < Chin)
            way = (ahead * Chin).WithY(way.Y);
        cat.View.LookAlong(way, SinkingRate * cat.Runtime.Time.DeltaTime);
    }

    /// <summary>Ends a frame, in which the head rises if nothing has drawn it down.</summary>
    public void EndFrame()
    {
        if (!_isDrawn)
            LookUpAgain();
        _isDrawn = false;
    }

    private void LookUpAgain()
    {
        if (_tiltBefore is not { } tilt)
            return;

        cat.View.HeadTilt = Scalar.Lerp(cat.View.HeadTilt, tilt, RisingRate * cat.Runtime.Time.DeltaTime);
        if (input.LookInput != Vector2.Zero || MathF.Abs(cat.View.HeadTilt - tilt) < Risen)
            _tiltBefore = null;
    }
}
