/*
 * An empty component that marks its object by type alone.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Content.Props.Gym;

public sealed class TrophyTag : Component, ITag;
