using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Machines.Cars;

public sealed class CarTag : Component, ITag;

public sealed class CarKeyTag : Component, ITag;

/// <summary>On the lock that takes the plate.</summary>
public sealed class LicensePlateTag : Component, ITag;

/// <summary>On the lock that takes the mirror.</summary>
public sealed class SideMirrorTag : Component, ITag;

/// <summary>The car's interior.</summary>
public sealed class SalonTag : Component, ITag;

public sealed class SawTag : Component, ITag;

public sealed class TireTag : Component, ITag;

public sealed class WheelTag : Component, ITag;

public sealed class ScrewdriverTag : Component, ITag;

public sealed class ScrewGunTag : Component, ITag;

public sealed class EngineLiftTag : Component, ITag;

public sealed class LostLeverTag : Component, ITag;

public sealed class PassKeyTag : Component, ITag;

public sealed class TransistorWireTag : Component, ITag;

/// <summary>On each door that is to be painted.</summary>
public sealed class CarDoorTag : Component, ITag;

/// <summary>The plate itself, until it is fitted.</summary>
public sealed class LoosePlateTag : Component, ITag;

/// <summary>The mirror itself, until it is fitted.</summary>
public sealed class LooseMirrorTag : Component, ITag;
