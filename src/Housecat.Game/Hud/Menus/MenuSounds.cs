/*
 * Subscribes sounds to the buttons and key cards under its object, once, at the start; anything
 * added below it later stays silent.
 */
using Housecat.Engine.Scenes;
using Housecat.Engine.UI;
using Housecat.Game.Sound;

namespace Housecat.Game.Hud.Menus;

/// <summary>Lets every button below it click, and every choice by key tick.</summary>
public sealed class MenuSounds : Behaviour
{
    private AudioEventSystem _audioEventSystem;

    public void Construct(AudioEventSystem audioEventSystem) => _audioEventSystem = audioEventSystem;

    protected override void OnStart()
    {
        // Inactive objects are included because cards that are switched off at the start may be
        // shown later.
        foreach (var button in GetAllInChildren<Button>(includeInactive: true))
            button.Clicked += () => _audioEventSystem.PlayOnHead(_audioEventSystem.MenuButton, volume: 1f);
        foreach (var card in GetAllInChildren<MenuKeys>(includeInactive: true))
            card.OnStep += () => _audioEventSystem.PlayOnHead(_audioEventSystem.MenuSelecting, volume: 1f);
    }
}
