using Housecat.Engine.Scenes;
using Housecat.Game.Application.Scenes;
using Housecat.Game.Characters.Anatomy.Brain;

namespace Housecat.Game.Hud.Cards;

/// <summary>
/// Decides which card lies over the game: one at a time, the highest in rank of those that ask. The others wait.
/// Whatever has to make way is over, but for news and praise that had only just come.
/// </summary>
public sealed class CardStage : Behaviour, IViewCover
{
    // Seconds.
    private const float Gap = 0.2f;

    /// <summary>Whoever has had a card before him for so long would take it for a second one if it came back.</summary>
    private const float LongEnoughSeen = 1.5f;

    private readonly List<Turn> _turns = [];
    private Turn? _current;
    private float _freeFrom;
    private ActorsContainer? _actors;

    /// <summary>No card is there, and none is waiting.</summary>
    public bool IsEmpty => _turns.Count == 0;

    bool IViewCover.HidesView => !IsEmpty;

    private Fader? Fader => field ??= Scene.Find<Fader>();

    /// <summary>Whoever runs needs all of the view, and is proud later.</summary>
    private bool IsCatHunted => (_actors ??= Scene.Find<ActorsContainer>())?.CatPursuit is not null;

    private bool IsDark => Fader is { HidesView: true };

    /// <summary>The card is there, or waiting.</summary>
    public bool Has(ICard card) => TurnOf(card) is not null;

    /// <summary>A card that asks again only gets new time.</summary>
    /// <param name="readingTime">Seconds.</param>
    /// <param name="stays">When it has been read it stays until it is dismissed or another card asks.</param>
    public void Ask(ICard card, CardRank rank, float readingTime = float.PositiveInfinity, bool stays = false)
    {
        if (TurnOf(card) is not { } turn)
            _turns.Add(turn = new Turn(card));
        (turn.Rank, turn.Left, turn.Stays) = (rank, readingTime, stays);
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
            if (turn is { Left: <= 0f, Stays: false })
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
            if (last.Rank is not (CardRank.News or CardRank.Praise) || last.Seen >= LongEnoughSeen)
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
            if (
                (first is null || turn.Weight > first.Weight)
                && (turn == _current || CanComeIn(turn))
                && !(turn.Rank == CardRank.Praise && IsCatHunted)
            )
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
        public bool Stays { get; set; }

        /// <summary>What has been read gives way to anything.</summary>
        public int Weight => Left > 0f ? (int)Rank : -1;
    }
}
