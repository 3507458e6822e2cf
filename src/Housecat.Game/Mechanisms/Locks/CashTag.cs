/*
 * Empty marker component that identifies cash objects by their type.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Mechanisms.Locks;

public sealed class CashTag : Component, ITag;
