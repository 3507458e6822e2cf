using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;

namespace Housecat.Game.Hud.Cards;

/// <summary>
/// Decides which card lies over the game: one at a time, the highest in rank of those that ask. The others wait.
/// Whatever has to make way is over, but for questions, and for news and praise that had only just come.
/// </summary>
public sealed class CardStage : Behaviour
{
    // Seconds.
    private const float Gap = 0.2f;

    /// <summary>Whoever has had a card before him for so long would take it for a second one if it came back.</summary>
    private const float LongEnoughSeen = 1.5f;

    private readonly List<Turn> _turns = [];
    private Turn? _current;
    private float _freeFrom;

    private Fader? Fader => field ??= Scene.Find<Fader>();

    private bool IsDark => Fader is { HidesView: true };

    /// <summary>The card is there, or waiting.</summary>
    public bool Has(ICard card) => TurnOf(card) is not null;

    /// <summary>A card that asks again only gets new time.</summary>
    /// <param name="readingTime">Seconds.</param>
    public void Ask(ICard card, CardRank rank, float readingTime = float.PositiveInfinity)
    {
        if (TurnOf(card) is not { } turn)
            _turns.Add(turn = new Turn(card));
        (turn.Rank, turn.Left) = (rank, readingTime);
        Choose();
    }

    public void Dismiss(ICard card)
    {
        if (TurnOf(card) is not { } turn)
            return;

        _turns.Remove(turn);
        Choose();
    }

    protected override void OnFrame()
    {
        if (_current is { } turn && (turn.Rank >= CardRank.Note || !IsDark))
        {
            turn.Left -= Time.DeltaTime;
            turn.Seen += Time.DeltaTime;
            if (turn.Left <= 0f)
                _turns.Remove(turn);
        }
        Choose();
    }

    private Turn? TurnOf(ICard card)
    {
        foreach (var turn in _turns)
            if (turn.Card == card)
                return turn;
        return null;
    }

    private void Choose()
    {
        var next = First();
        if (next == _current)
            return;

        if (_current is { } last)
        {
            _current = null;
            _freeFrom = Time.Now + Gap;
            if (last.Rank >= CardRank.Note || (last.Rank >= CardRank.News && last.Seen >= LongEnoughSeen))
                _turns.Remove(last);
            last.Card.Disappear();
        }
        else if (Time.Now >= _freeFrom)
        {
            _current = next;
            next!.Card.Appear();
        }
    }

    private Turn? First()
    {
        Turn? first = null;
        foreach (var turn in _turns)
            if ((first is null || turn.Rank > first.Rank) && (turn == _current || CanComeIn(turn)))
                first = turn;
        return first;
    }

    /// <summary>None comes behind the pause menu, and in the dark the player reads only why it is.</summary>
    private bool CanComeIn(Turn turn) => Time.TimeScale > 0f && (turn.Rank >= CardRank.Note || !IsDark);

    private sealed class Turn(ICard card)
    {
        public ICard Card { get; } = card;
        public CardRank Rank { get; set; }

        /// <summary>Seconds until it has been read.</summary>
        public float Left { get; set; }

        /// <summary>Seconds that it has been there.</summary>
        public float Seen { get; set; }
    }
}
