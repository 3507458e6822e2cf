/*
 * Gives each of several shared parts of the cat, from input and movement to the on-screen buttons,
 * an installer of its own by closing the generic InstanceInstaller over the part's type. The
 * classes have no bodies, so whatever they do comes from that base. Classes such as
 * CloseUpInteractable and UniqueObjectsInteractor name some of these types as parameters of
 * Construct.
 */
using Housecat.Game.Application.Services;
using Housecat.Game.Cat.Aiming;
using Housecat.Game.Cat.Caught;
using Housecat.Game.Cat.Movement;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Cat.PlayerInput;
using Housecat.Game.Cat.Swiping;
using Housecat.Game.Interaction.Prompts;

namespace Housecat.Game.Cat;

public sealed class PCInputInstaller : InstanceInstaller<PCInputListener>;

public sealed class PlayerMovementInstaller : InstanceInstaller<PlayerMovement>;

public sealed class LocomotionInstaller : InstanceInstaller<Locomotion>;

public sealed class CatDeathAnimatorInstaller : InstanceInstaller<CatDeathAnimator>;

public sealed class PlayerAnimatorInstaller : InstanceInstaller<PlayerAnimator>;

public sealed class CatVisualControllerInstaller : InstanceInstaller<CatVisualController>;

public sealed class ObjectDetectorInstaller : InstanceInstaller<ObjectDetector>;

public sealed class ObjectInteractorInstaller : InstanceInstaller<ObjectInteractor>;

public sealed class PawHitInteractorInstaller : InstanceInstaller<PawHitInteractor>;

public sealed class UserInterfaceButtonsInstaller : InstanceInstaller<UserInterfaceButtonsContainer>;
