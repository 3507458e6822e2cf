using Housecat.Engine.Physics;
using Housecat.Engine.Scenes;

namespace Housecat.Game.Unused.Authoring;

/// <summary>Keeps the contact report coming while it is enabled, to be looked at in a debugger.</summary>
public sealed class CollisionsHandler : Behaviour
{
    public Collision? LastContact { get; private set; }

    protected override void OnEnable() => Physics.OnContactReport += Read;

    protected override void OnDisable() => Physics.OnContactReport -= Read;

    private void Read(ReadOnlySpan<Collision> contacts)
    {
        if (!contacts.IsEmpty)
            LastContact = contacts[^1];
    }
}
