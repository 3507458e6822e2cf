/*
 * Tells the actor's planner whether the cat stands in a wanted zone. OnFrame works the answer out
 * afresh from the cat's presence agent, and GetData only copies the latest one into the state map.
 * A reset therefore lasts no longer than until the next OnFrame.
 */
using Housecat.Game.Application.Diagnostics;
using Housecat.Game.Cat;
using Housecat.Game.Characters.Anatomy.Knowledge;
using Housecat.Game.Characters.Anatomy.Senses;
using Housecat.Game.World.Presence;

namespace Housecat.Game.Characters.CatWatching;

/// <summary>The cat is in one of the zones that the actor cares about.</summary>
public sealed class AreaCheckSensor : ActorBaseSensor
{
    internal int isCatInPlayArea;
    internal AreaZoneType[] playAreas = [];

    private DistanceCheckAgent _catAgent;
    private Diagnostic _diagnostic;

    public bool IsInCorrectArea { get; private set; }

    public void Construct(Locomotion cat, Diagnostic diagnostic) =>
        (_catAgent, _diagnostic) = (cat.Presence, diagnostic);

    public override void GetData(StateMap world) => world.TryAdd(isCatInPlayArea, IsInCorrectArea);

    public override void ResetSensor()
    {
        _diagnostic.Log<AreaCheckSensor>("Check sensor reset");
        IsInCorrectArea = false;
    }

    protected override void OnFrame()
    {
        var areas = _catAgent.Areas;
        Trace("Count of check areas = ", areas.Count);
        IsInCorrectArea = false;
        // Stops at the first match: with the cat in zones A, B and C and only B wanted, C is not
        // looked at.
        for (var i = 0; i < areas.Count && !IsInCorrectArea; i++)
        {
            var zone = areas[i].AreaZoneType;
            Trace("Area checked: ", zone);
            // IndexOf gives -1 for a zone that is not listed, so an empty playAreas matches
            // nothing.
            IsInCorrectArea = Array.IndexOf(playAreas, zone) >= 0;
            if (IsInCorrectArea)
                Trace("Area found: ", zone);
        }
    }

    private void Trace<T>(string label, T value)
    {
        // Checked before the text is built, so that idle diagnostics cost no string every frame.
        if (_diagnostic.IsActive)
            _diagnostic.Log<AreaCheckSensor>($"{label}{value}");
    }
}
