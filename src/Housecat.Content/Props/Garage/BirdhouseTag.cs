/*
 * An empty component that marks its owner by type alone.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Content.Props.Garage;

public sealed class BirdhouseTag : Component, ITag;
