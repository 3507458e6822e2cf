using Housecat.Engine.Animation.Clips;

namespace Housecat.Game.Props.Mirrors;

/// <summary>The motions of the whole-body cat. The strafes go to the right.</summary>
public sealed record AvatarClips(
    Clip Stand,
    Clip Walk,
    Clip Strafe,
    Clip SitIdle,
    Clip SitWalk,
    Clip SitStrafe,
    Clip StayToSit,
    Clip SitToStay
);
