using Housecat.Content.Characters.Minds;
using Housecat.Content.Characters.People;
using Housecat.Content.Kit;
using Housecat.Content.Kit.Modelling;
using Housecat.Engine.Animation.Rigs;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.Anatomy.Ragdolls;
using Housecat.Game.Characters.StreetPeople.Girl;
using Housecat.Game.Props.Slingshots;
using Housecat.Game.World.Activity;
using Housecat.Game.World.Presence;
using static Housecat.Engine.Animation.Skeletons.HumanBone;

namespace Housecat.Content.Characters.StreetPeople;

/// <summary>Someone who keeps to one spot of the street, and is back on it after a fall.</summary>
internal sealed class PasserBy : HumanBody
{
    public PasserBy(Mind mind, HumanDesign design, Station spot)
        : base(mind.Root, design, spot.At, spot.Yaw)
    {
        Mover.ClampPositionToGrid = false;
        Ragdoll._teleportRootToClosesetPoint = false;
        Ragdoll.isFallenAtThisTimeState = PersonFacts.Fallen;
        Modules.Add(new SlingshotRagdoll { Impulse = 4 });
        MakeDraggable();

        // All three can be in one view, and their hats and hair make shadow enough.
        Features.CastsShadows = false;

        // On an object of its own, or waking would make every body of the figure dynamic.
        var sleep = new SceneObject("Sleep", Root);
        sleep.Transform.Position = spot.At;
        sleep.Add<DistanceCheckAgent>();
        sleep.Add(new ActorActivityController { _isCanBeDeactivated = StreetFacts.MaySleep });
        sleep.Add(new ObjectActivityController { UseCatPrepareArea = true });
    }

    /// <summary>Falls when the cat takes it.</summary>
    public void SitsOn(Prop seat) =>
        seat.With(new ActorImpulseOnGrab { _actorRagdoll = Ragdoll, forceBodySensor = Ragdoll.sensors[0] });

    public void StrokesTheCat() =>
        Modules.Add(
            new StrokingHand
            {
                _arm = Figure.Add(
                    new ChainSolver
                    {
                        Weight = 0,
                        Bones = [Bone(RightUpperArm), Bone(RightLowerArm), Bone(RightHand)],
                        IsTipTurned = true,
                    }
                ),
            }
        );

    /// <summary>Returns the prop's object.</summary>
    public SceneObject Carry(string name, Model model) =>
        Modules.Add(new TeacupWeapon { _renderer = Hold(name, model) })._renderer.SceneObject;
}
