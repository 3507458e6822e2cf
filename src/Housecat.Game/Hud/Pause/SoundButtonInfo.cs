using Housecat.Engine.UI;

namespace Housecat.Game.Hud.Pause;

/// <summary>One look of the pause menu's sound button.</summary>
public sealed record SoundButtonInfo(Sprite icon, string text);
