using Housecat.Engine.Scenes;
using Housecat.Toolkit.Extensions;

namespace Housecat.Game.Quests.ScenePoints.Breaking;

/// <summary>The bank that stays broken once the cat has been at its savings.</summary>
public sealed class PigBankTag : Component, ITag;
