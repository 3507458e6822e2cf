/*
 * A bare marker without state, recognised by its type alone.
 */
using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Interaction.Tags;

public sealed class DogTargetTag : Component, ITag;
