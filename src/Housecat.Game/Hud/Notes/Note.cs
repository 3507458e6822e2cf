using Housecat.Engine.Scenes;
using Housecat.Game.Hud.Cards;

namespace Housecat.Game.Hud.Notes;

/// <summary>Tells the player something, whenever an event calls it.</summary>
public sealed class Note(string text = "") : Component
{
    internal CardRank _rank = CardRank.Note;

    /// <summary>Seconds on the screen. Null is as long as a note takes to read.</summary>
    internal float? _readingTime;

    public void Tell() => Tell(text);

    public void Tell(string words) => Scene.Find<InfoPanelHUD>()?.Tell(words, _rank, _readingTime);
}
