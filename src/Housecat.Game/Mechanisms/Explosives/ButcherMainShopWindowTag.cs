/*
 * Empty marker component that identifies a shop window by its type.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Mechanisms.Explosives;

public sealed class ButcherMainShopWindowTag : Component, ITag;
