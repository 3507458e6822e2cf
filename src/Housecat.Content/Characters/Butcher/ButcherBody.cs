/*
 * Adds to the common human body what makes it the butcher: his salami, tools, clothes, hair and
 * sounds. The base constructor runs first with the shared Design and supplies the ragdoll, voice,
 * mouth and features used here. The salami exists twice, as the one he holds and the one that
 * flies, and ThrowingPoint joins the two.
 */
using Housecat.Content.Characters.Bodies;
using Housecat.Content.Characters.People;
using Housecat.Content.Characters.People.Figures;
using Housecat.Content.Kit;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Audio;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Maths;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Anatomy.HeldProps;
using Housecat.Game.Characters.People.Chasing;
using Housecat.Game.Characters.People.Recoveries;
using Housecat.Game.Sound;
using Housecat.Game.World.Surfaces;

namespace Housecat.Content.Characters.Butcher;

/// <summary>The butcher without his mind: the figure and what he holds.</summary>
public sealed class ButcherBody : HumanBody
{
    /// <inheritdoc cref="HumanBody(SceneObject, HumanDesign, Vector3, float)"/>
    public ButcherBody(SceneObject root, Vector3 at = default, float yaw = 0)
        : base(root, Design, at, yaw)
    {
        Salami = AddCan(ButcherProps.Salami(), ButcherProps.SalamiEnd, patience: 5);
        // Offset and turn are both in the right hand's space, so the point moves with the hand
        // during the throw and matches the held salami's pose.
        ThrowingPoint = Point(
            "Throwing point",
            Bone(HumanBone.RightHand),
            HumanParts.Fist + ButcherProps.SalamiMiddle
        ).Transform;
        ThrowingPoint.LocalRotation = ButcherProps.SalamiTurn;
        // The end box covers 0.1 to 0.3 m along x, and 0.07 m to either side on the other two
        // axes.
        ThrownSalami = AddThrown(
            "Flying salami",
            ButcherProps.ThrownSalami(),
            ButcherProps.SalamiSize,
            SurfaceMaterial.Fabric,
            end: new() { Centre = Vector3.Right * 0.2f, Size = new(0.2f, 0.14f, 0.14f) }
        );
        Modules.Add(new KnifeWeapon { _renderer = Hold("Knife", ButcherProps.Knife()) });
        // Goes in the left hand because the sharpening clip works both hands together.
        Modules.Add(
            new KnifeSharperWeapon { _renderer = Hold("Sharpener", ButcherProps.Sharpener(), HumanBone.LeftHand) }
        );
        Modules.Add(new CleaningWeapon { _renderer = Hold("Cloth", ButcherProps.Cloth()) });
        Modules.Add(new EatWeapon { _renderer = Hold("Ham", ButcherProps.Ham()) });
        Voice.SeventhActionSound = new SoundEvent(nameof(AudioEventSystem.ButcherSharpingKnifeGroan));

        Features.CastsShadows = false;
        MakeDraggable();
        // This mesh and the hair below are kept in the same Shared<Mesh>, so their keys must
        // differ: one is a name, the other a type.
        FillCloth(Shared<Mesh>.Get(nameof(ButcherFigure.UnderApron), ButcherFigure.UnderApron));
        AddHairAndScars(Shared<Mesh>.Get(typeof(ButcherFigure), ButcherFigure.Hair), ButcherFigure.HairColour);
        Modules.Add(new ActorMouthDynamiteHandler { _eaterTrigger = Mouth._eaterTrigger, _actorRagdoll = Ragdoll });
    }

    public CanWeapon Salami { get; }

    public WrenchWeapon ThrownSalami { get; }

    /// <summary>Where the thrown salami takes the place of the held one.</summary>
    public Transform ThrowingPoint { get; }

    /// <summary>
    /// Static, because the base constructor needs it before there is an instance. It is built on
    /// first use and then shared between butchers, so nobody should change the design they get.
    /// </summary>
    internal static HumanDesign Design =>
        Shared<HumanDesign>.Get(
            nameof(ButcherBody),
            () =>
                new(ButcherFigure.Proportions, ButcherFigure.Body(), ButcherFigure.Face, Graphs.Of(ButcherClips.Graph))
                {
                    Cloth = ButcherFigure.Apron,
                    Mass = 100,
                    Girth = 1.5f,
                }
        );
}
