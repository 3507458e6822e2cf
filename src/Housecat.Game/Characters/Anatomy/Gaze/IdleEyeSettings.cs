namespace Housecat.Game.Characters.Anatomy.Gaze;

/// <summary>How the gaze wanders when there is nothing to look at.</summary>
public sealed record IdleEyeSettings
{
    /// <summary>Metres.</summary>
    public float distanceFromHead = 2;

    /// <summary>Metres to either side, and down.</summary>
    public Vector2 eyeMovingRect = new(0.6f, 0.5f);

    /// <summary>Per second.</summary>
    public float eyeTargetChangeSpeed = 4;

    /// <summary>Seconds.</summary>
    public Vector2 pointLookingDuration = new(1.5f, 3.5f);

    /// <summary>
    /// How far ahead a thing must lie, as a cosine, to draw the first of a glance and the whole of it.
    /// </summary>
    public Vector2 targetedMovementAngle = new(-0.3f, 0.2f);

    /// <summary>From that cosine for a target (X to Y) to the weight of the look (Z to W).</summary>
    public Vector4 eyeAnglesRemap = new(-0.6f, 0, 0, 1);
}
