/*
 * Equips a person for electric shocks, banana skins, pin buttons and mower blades. AddPranks runs
 * once from the constructor, after AddRagdoll, because Limb and AddAffector both read Ragdoll.
 * Each kind of trap gets its own affector, and AddAffector gives it the shared settings before it
 * joins Modules.
 */
using Housecat.Content.Characters.People.Figures;
using Housecat.Engine.Animation.Skeletons;
using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;
using Housecat.Game.Characters.Pranks.Shocks;
using Housecat.Game.Characters.Pranks.Traps;
using Housecat.Game.Mechanisms.Tools;

namespace Housecat.Content.Characters.People;

// What shocks and traps do to a person.
public partial class HumanBody
{
    public ShockerController Shock { get; private set; }

    /// <summary>Call it before the actor is spawned.</summary>
    public void FallsOn(params PinButton[] pins) =>
        AddAffector(new PinButtonAffector { pinButtons = pins, _pinButtonImpulse = 1 });

    /// <inheritdoc cref="FallsOn"/>
    public void FallsUnder(params LawnmoverBlades[] blades) =>
        AddAffector(new LawnmoverBladesAffector { blades = blades });

    private void AddPranks(Transform[] bones)
    {
        var skeleton = AddSkin("Bones", BonesFigure.Of(_design.Proportions), bones);
        (skeleton.SharedMaterial, skeleton.CastsShadows) = (FigureMaterials.Bones, false);
        // The skeleton starts hidden and is handed to the shock controller, which holds its
        // renderer.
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
                collideRigidbodys = [Limb(HumanBone.LeftFoot), Limb(HumanBone.RightFoot)],
            }
        );
    }

    /// <summary>
    /// The name must be one the ragdoll has a bone for, or the lookup ends in a null reference
    /// here.
    /// </summary>
    private Rigidbody Limb(string bone) => Ragdoll.RagdollMixer.FindBone(bone)!.Body;

    /// <summary>
    /// Sets these fields after the caller's initialiser has run, so a different value given there
    /// for one of them would be overwritten.
    /// </summary>
    private void AddAffector(ActorAffector affector)
    {
        affector._actorRagdoll = Ragdoll;
        affector._bodyImpulse = 1.5f;
        (affector._actorCollideRbImpulse, affector.forceMode) = (7, ForceMode.VelocityChange);
        Modules.Add(affector);
    }
}
