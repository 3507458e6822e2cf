using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.PlayerInput;

namespace Housecat.Game.Cat;

/// <summary>
/// A frame of the cat's life, told in order. What has no number here runs with everybody else's, after these.
/// </summary>
internal static class CatFrame
{
    // As keys and mouse come in, DesktopControls presses the on-screen buttons with them (PlayerInput). A press is
    // answered at once: PlayerMovement jumps, PawHitHandler swipes and throws (Swiping), and ObjectInteractor uses what
    // the cat looks at (Aiming), or takes it to carry in the paw (Grabbing).

    // Then, in each physics step:

    /// <summary>Feelers look for a wall ahead.</summary>
    public const int Sensors = -230;

    /// <summary>
    /// <see cref="PlayerMovement"/> walks, climbs or flies, and sees that it neither slides off what it stands on nor
    /// is launched by it.
    /// </summary>
    public const int Movement = -220;

    // Locomotion tells everybody else what has become of the cat, and its paws' bodies follow it (Paws). As things are
    // moved and meet, the mouth takes what the cat puts its nose to (Mouths), and a limb that pins it lets go (Caught).

    // After the steps, once in each frame:

    /// <summary>The on-screen stick and pads know how far they are moved.</summary>
    public const int Widgets = -250;

    /// <summary><see cref="PCInputListener"/> reads them, for the next step.</summary>
    public const int Listener = -240;

    // PlayerMovement turns the view, at the number that it has above. The paws feel what they are on, and claw or hold
    // it (Paws). Late in the frame PlayerAnimator moves them as the cat moves, and the mouth brings along what it
    // carries.

    // Whoever knocks the cat out calls CatDeathAnimator (Caught), which ends all this until the scene has been loaded
    // again.
}
