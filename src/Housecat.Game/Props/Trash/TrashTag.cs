using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Props.Trash;

/// <summary>Marks what counts as trash.</summary>
public sealed class TrashTag : Component, ITag;
