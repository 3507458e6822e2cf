/*
 * Empty marker components that let burger objects be told apart by component type alone.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Kitchen.Burgers;

public sealed class BreadInZoneTag : Component, ITag;

public sealed class BurgerBunTag : Component, ITag;

public sealed class BurgerMeatTag : Component, ITag;
