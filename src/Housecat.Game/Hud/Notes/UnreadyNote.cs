using Housecat.Engine.Scenes;
using Housecat.Game.Props.Controls;

namespace Housecat.Game.Hud.Notes;

/// <summary>Beside a machine: says what it lacks, to whoever presses its button before that.</summary>
public sealed class UnreadyNote : Behaviour
{
    /// <summary>Seconds.</summary>
    private const float ReadingTime = 4f;

    internal string _text = "";

    protected override void OnEnable() => Require<IUnready>().OnPressedInVain += Tell;

    protected override void OnDisable() => Get<IUnready>()?.OnPressedInVain -= Tell;

    private void Tell() => Scene.Find<InfoPanelHUD>()?.Tell(_text, seconds: ReadingTime);
}
