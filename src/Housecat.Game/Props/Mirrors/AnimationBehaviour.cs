/*
 * Names the states among which AvatarDriver.Select chooses in each frame; a change of state leads
 * to Apply.
 */
namespace Housecat.Game.Props.Mirrors;

/// <summary>What the whole-body cat is doing.</summary>
public enum AnimationBehaviour
{
    Jump = 0,
    Fall = 1,
    PostClimb = 2,
    Scramble = 3,
    Climbing = 4,
    Stairstep = 5,
    Movement = 6,
    Sit = 7,
    Idle = 8,
    LieDown = 9,
    TransitionStayToSit = 10,
    TransitionSitToStay = 11,
}
