using Housecat.Engine.Scenes;

namespace Housecat.Game.Hud.Notes;

/// <summary>Beside something that isn't ready: says what it lacks, to whoever tries it.</summary>
public abstract class LackNote : Behaviour
{
    internal string _text = "";

    protected void Tell() => Scene.Find<InfoPanelHUD>()?.Tell(_text);
}
