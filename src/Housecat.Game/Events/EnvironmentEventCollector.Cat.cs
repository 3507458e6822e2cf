/*
 * Relays activated scene transitions and the cat's meow to the hub. Both are wired with the house
 * group, so EraseDataHouse silences both.
 */
using Housecat.Game.Application.Scenes;
using Housecat.Game.Cat.Mouths;
using Housecat.Game.Props.CatHoles;

namespace Housecat.Game.Events;

public sealed partial class EnvironmentEventCollector
{
    public event Action<SceneType>? OnTransitionActivated;

    [Uncalled]
    public event Action? OnCatMeow;

    private void WireTransitions(PropWiring wire) =>
        wire.All<TransitionAction>(prop =>
            prop.OnSceneTransitionActivated += scene => wire.To(OnTransitionActivated)?.Invoke(scene)
        );

    /// <summary>
    /// Only the first CatVoice in play is wired; with none in the scene, nothing happens.
    /// </summary>
    private void WireVoice(PropWiring wire) =>
        wire.One<CatVoice>(cat => cat.OnMeow += () => wire.To(OnCatMeow)?.Invoke());
}
