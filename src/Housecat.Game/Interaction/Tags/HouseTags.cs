/*
 * Empty components whose type is their whole meaning: they hold no state and run no code, so an
 * object is told apart only by which of them it carries. The classes are sealed and do not derive
 * from one another, so a search for one does not find another.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Interaction.Tags;

// The markers by which tasks, awards and hints find the things of Granny's house.

public sealed class CapTag : Component, ITag;

public sealed class CatFoodBowlTag : Component, ITag;

public sealed class CatPoopTag : Component, ITag;

public sealed class CoachTag : Component, ITag;

public sealed class CoolerColdFlowTag : Component, ITag;

public sealed class CupTag : Component, ITag;

public sealed class FaucetFlowTag : Component, ITag;

public sealed class FlashkaPronTag : Component, ITag;

/// <summary>
/// Garage key and lock are separate types; nothing here pairs them.
/// </summary>
public sealed class GarageKeyTag : Component, ITag;

public sealed class GarageLockTag : Component, ITag;

/// <summary>
/// Unrelated to HobTag by type: an object to be found as both needs both components.
/// </summary>
public sealed class HobHotAreaTag : Component, ITag;

public sealed class HobTag : Component, ITag;

public sealed class LostFishTag : Component, ITag;

public sealed class MicrowaveHotAreaTag : Component, ITag;

public sealed class PaintTag : Component, ITag;

public sealed class PigBankTag : Component, ITag;

public sealed class PillowTag : Component, ITag;

public sealed class PetRobotTag : Component, ITag;

public sealed class SafeKeyTag : Component, ITag;

public sealed class SafeSecretTag : Component, ITag;

public sealed class ToasterHotAreaTag : Component, ITag;

public sealed class TomatoFullTag : Component, ITag;

public sealed class ToyCarTag : Component, ITag;
