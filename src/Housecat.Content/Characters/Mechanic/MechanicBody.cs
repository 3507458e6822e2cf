/*
 * Builds the mechanic's body on a given scene object, from a design that fixes his shape, weight
 * and clips. The constructor gives him a wrench, hammer, bottle and book to hold, then a second
 * wrench for throwing and the point where it starts. HeldWrench still needs its facts named by
 * whoever gives him a mind, and ThrownWrench and ThrowingPoint go into his throw.
 */
using Housecat.Content.Characters.Bodies;
using Housecat.Content.Characters.People;
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.People.Chasing;
using Housecat.Game.Characters.People.Recoveries;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Characters.Mechanic;

/// <summary>The mechanic without his mind: the figure, what he holds, and the wrench that he throws.</summary>
public sealed class MechanicBody : HumanBody
{
    /// <inheritdoc cref="HumanBody(SceneObject, HumanDesign, Vector3, float)"/>
    public MechanicBody(SceneObject root, Vector3 at = default, float yaw = 0)
        : base(root, Design, at, yaw)
    {
        HeldWrench = AddCan(MechanicProps.HeldWrench(), MechanicProps.WrenchMiddle, patience: 5);
        Modules.Add(new HammerWeapon { _renderer = Hold("Hammer", MechanicProps.Hammer()) });
        Modules.Add(new BottleWeapon { _renderer = Hold("Bottle", MechanicProps.Bottle()) });

        // The book hangs where the reading clip brings both hands, so the two share BookPlace. It
        // is tilted by 35 degrees about X.
        var book = HoldInBothHands("Book", MechanicProps.Book(), MechanicClips.BookPlace);
        book.Transform.LocalEulerAngles = new Vector3(35, 0, 0);
        Modules.Add(new BookWeapon { _renderer = book });

        // A child of the hand's bone, so it follows every pose; offset and turn match the wrench
        // in his fist.
        ThrowingPoint = new SceneObject("Throwing point", Bone(HumanBone.RightHand).SceneObject).Transform;
        (ThrowingPoint.LocalPosition, ThrowingPoint.LocalRotation) = (
            HumanParts.Fist + MechanicProps.WrenchMiddle,
            MechanicProps.WrenchTurn
        );
        // The box for the end lies off centre: 0.14 m long about 0.13, it covers 0.06 to 0.2 m
        // along X.
        ThrownWrench = AddThrown(
            "Wrench",
            MechanicProps.Wrench(),
            MechanicProps.WrenchSize,
            SurfaceMaterial.Metal,
            end: new() { Centre = Vector3.Right * 0.13f, Size = new(0.14f, 0.12f, 0.04f) }
        );

        MakeDraggable();
        AddScars();
        AddMouthSocket();
        // Comes after the mouth socket and reads the mouth's trigger at once.
        Modules.Add(new ActorMouthDynamiteHandler { _eaterTrigger = Mouth._eaterTrigger, _actorRagdoll = Ragdoll });
    }

    public CanWeapon HeldWrench { get; }

    public WrenchWeapon ThrownWrench { get; }

    /// <summary>Where the thrown wrench takes the place of the held one.</summary>
    public Transform ThrowingPoint { get; }

    /// <summary>
    /// Static, because it is passed to the base constructor, where no instance member can be used
    /// yet. The function builds the design for the shared store under this key.
    /// </summary>
    internal static HumanDesign Design =>
        Shared<HumanDesign>.Get(
            nameof(MechanicBody),
            () =>
                new(
                    MechanicFigure.Proportions,
                    MechanicFigure.Body(),
                    MechanicFigure.Face,
                    Graphs.Of(MechanicClips.Graph)
                )
                {
                    Mass = 85,
                    Girth = 1.35f,
                    HasLap = true,
                }
        );
}
