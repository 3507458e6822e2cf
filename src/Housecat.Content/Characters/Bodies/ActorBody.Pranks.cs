/*
 * Makes a character react to pins, mower blades, bananas and shocks. AddPranks sets up the shock
 * and the banana, while FallsOn and FallsUnder take the traps they are given; the three trap
 * reactions pass through AddAffector, which ties them to the ragdoll. AddRagdoll therefore has to
 * run before any of these methods.
 */
using Housecat.Content.Characters.People.Figures;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Graphics.Meshes;
using Housecat.Engine.Physics;
using Housecat.Game.Props.Mowers;
using Housecat.Game.Props.Pranks.Shocks;
using Housecat.Game.Props.Pranks.Traps;

namespace Housecat.Content.Characters.Bodies;

// What shocks and traps do to a character.
public abstract partial class ActorBody
{
    public ShockerController Shock { get; private set; }

    /// <summary>Call it before the actor is spawned.</summary>
    public void FallsOn(params PinButton[] pins) =>
        AddAffector(
            new PinButtonAffector
            {
                pinButtons = pins,
                _pinButtonImpulse = 1,
                _bodyImpulse = 1.5f,
            }
        );

    /// <inheritdoc cref="FallsOn"/>
    public void FallsUnder(params LawnmoverBlades[] blades) =>
        AddAffector(new LawnmoverBladesAffector { blades = blades, _bodyImpulse = 1.5f });

    /// <param name="bones">What a shock shows inside it.</param>
    protected void AddPranks(Mesh bones)
    {
        var skeleton = AddSkin("Bones", bones);
        (skeleton.SharedMaterial, skeleton.CastsShadows) = (FigureMaterials.Bones, false);
        // Hidden from the start: the skin shares the figure's bones, so it already has the right
        // pose when it is switched on.
        skeleton.SceneObject.SetActive(false);
        Shock = Root.Add(
            new ShockerController
            {
                _skeletonRenderer = skeleton,
                _shockImpulse = 0.7f,
                _useVelocityChange = true,
            }
        );

        AddAffector(
            new BananaAffector
            {
                _bananaImpulse = 1,

                // Blows the feet up before the rest of the body.
                _bodyImpulse = -14,
                collideRigidbodys = [Limb(HumanBone.LeftFoot), Limb(HumanBone.RightFoot)],
            }
        );
    }

    /// <summary>
    /// The name must be one of the ragdoll's parts, which may be fewer than the skeleton's bones.
    /// </summary>
    protected Rigidbody Limb(string bone) => Ragdoll.RagdollMixer.FindBone(bone)!.Body;

    private void AddAffector<TTrap>(ActorAffector<TTrap> affector)
        where TTrap : CharacterToucher<TTrap>
    {
        // Ragdoll is read once, here; an affector added before AddRagdoll would keep a null.
        affector._actorRagdoll = Ragdoll;
        (affector._actorCollideRbImpulse, affector.forceMode) = (7, ForceMode.VelocityChange);
        Modules.Add(affector);
    }
}
