using Housecat.Engine.Scenes;
using Housecat.Toolkit.Helpers;

namespace Housecat.Game.Characters.Mechanic.Tablet;

/// <summary>Marks the mechanic's tablet.</summary>
public sealed class TabletTag : Component, ITag;
