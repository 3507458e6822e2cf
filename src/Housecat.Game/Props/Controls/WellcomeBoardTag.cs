/*
 * An empty component that carries nothing but its type, as a tag.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Controls;

public sealed class WellcomeBoardTag : Component, ITag;
