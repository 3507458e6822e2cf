/*
 * Holds the names by which the animators' parameters are set, each turned from a string into a
 * NameHash once, when the class is initialised. PlayerAnimator pulses Hit and Throw, and sets
 * Grab, Clasp and HitState to lasting values.
 */
using Housecat.Engine.Animation.StateMachines;

namespace Housecat.Game.Cat.Paws;

/// <summary>The parameters of the paws' animator and the camera's.</summary>
public static class PawParameters
{
    public static readonly NameHash Hit = "Hit";
    public static readonly NameHash Jump = "Jump";
    public static readonly NameHash Throw = "Throw";
    public static readonly NameHash Climb = "Climb";
    public static readonly NameHash Grab = "Grab";
    public static readonly NameHash Clasp = "Clasp";
    public static readonly NameHash Fly = "Fly";
    public static readonly NameHash WalkSpeed = "WalkSpeed";
    public static readonly NameHash SideSpeed = "SideSpeed";
    public static readonly NameHash Speed = "Speed";
    public static readonly NameHash HitState = "HitState";
}
