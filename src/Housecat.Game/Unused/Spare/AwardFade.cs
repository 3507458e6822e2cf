using Housecat.Engine.Routines;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Paws;
using Housecat.Game.Quests.Awards;

namespace Housecat.Game.Unused.Spare;

public enum FadeType
{
    FadeInAndOut = 0,
    FadeIn = 1,
    FadeOut = 2,
}

/// <summary>Darkens or clears the screen, or does both and takes the paws' control away in between.</summary>
public sealed class AwardFade : SceneObjectAward<Fader>
{
    internal FadeType _fadeType;

    /// <summary>Seconds that each fade takes.</summary>
    internal float _fadeSpeed;

    /// <summary>Seconds from the start of the fade in to the start of the fade out.</summary>
    internal float _fadeDuration;

    protected override void Grant(Fader fader)
    {
        if (_fadeType == FadeType.FadeIn)
            fader.FadeIn(_fadeSpeed, 1f);
        else if (_fadeType == FadeType.FadeOut)
            fader.FadeOut(_fadeSpeed, 0f);
        else
            StartRoutine(Blink(fader, Scene.Find<WalkInteractSelector>()));
    }

    private IEnumerator<Wait> Blink(Fader fader, WalkInteractSelector? paws)
    {
        fader.FadeIn(_fadeSpeed, 1f);
        paws?.DisableControl(0f);
        yield return Wait.Seconds(_fadeDuration);
        fader.FadeOut(_fadeSpeed, 0f);
        paws?.EnableControl(0f);
    }
}
