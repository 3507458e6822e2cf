using Housecat.Engine.Scenes;
using Housecat.Game.Cat.Grabbing;
using Housecat.Game.Cat.Mouths;

namespace Housecat.Game.Props.Foods;

/// <summary>Food that the cat takes only to eat it.</summary>
public sealed class Snack : Behaviour
{
    /// <summary>Seconds from the take to the bite, in which the paw brings it up.</summary>
    private const float TimeToMouth = 0.4f;

    private GrabbableObject Hold => field ??= Require<GrabbableObject>();

    protected override void OnEnable() => Hold.OnGrabbed += BringUp;

    protected override void OnDisable() => Hold.OnGrabbed -= BringUp;

    private void BringUp(GrabbableObject taken) =>
        After(
            TimeToMouth,
            () =>
            {
                if (taken.IsGrabbed)
                    Scene.Find<Mouth>()?.EatFromPaw(Require<Edible>());
            }
        );
}
