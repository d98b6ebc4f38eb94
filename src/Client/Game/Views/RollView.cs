namespace GameUI;

/// <summary>Shakes the cup, throws the dice, and says when they lie still.</summary>
public sealed class RollView
{
    private readonly ThrowArea _area;
    private readonly DiceRollAnimator _dice;
    private readonly CupShakeAnimator _cup;
    private readonly ISoundPlayer _soundPlayer;
    private readonly List<DieView> _thrown = new(ThrowArea.MostDice);

    public RollView(ThrowArea area, DiceRollAnimator dice, CupShakeAnimator cup, ISoundPlayer soundPlayer)
    {
        (_area, _dice, _cup, _soundPlayer) = (area, dice, cup, soundPlayer);
        _cup.AnimationCompleted += Throw;
        _dice.AnimationCompleted += () => DiceRolled?.Invoke();
        _cup.ResetObject();
        Hide();
    }

    public IReadOnlyList<DieView> DieViews => _area.DieViews;

    /// <summary>All dice lie still.</summary>
    public event Action? DiceRolled;

    public void Show() => _area.Dice.Active = true;
    public void Hide() => _area.Dice.Active = false;

    /// <summary>The dice leave the felt.</summary>
    public void Clear()
    {
        _dice.Sweep(DieViews, _area.Swept, _area.InCup);
        foreach (var die in DieViews)
            die.ChangeVisibility(false);
    }

    /// <summary>The player has asked for a roll, or waits for it no more.</summary>
    public void Rattle(bool isAskedFor)
    {
        if (isAskedFor)
            _cup.Rattle();
        else
            _cup.ResetObject();
    }

    /// <param name="faces">Only their number counts; the faces were set when the dice came.</param>
    public void RollDice(IEnumerable<int> faces)
    {
        Take(faces.Count());
        _dice.Reset(_thrown, _area.InCup);
        _soundPlayer.Play(_thrown.Count switch { >= 4 => Sounds.DiceShake1, >= 2 => Sounds.DiceShake2, _ => Sounds.DiceShake3 });
        _cup.Animate();
    }

    /// <summary>Dice whose throw was not seen lie on the felt. Those that lie there already stay as they are.</summary>
    public void LayDice(int count)
    {
        if (_thrown.Count == count && _thrown.TrueForAll(die => die.RestAngle != null))
            return;
        Show();
        Take(count);
        _cup.ResetObject();
        _dice.Lay(_thrown);
    }

    private void Take(int count)
    {
        _thrown.Clear();
        _thrown.AddRange(DieViews.Take(count));
    }

    private void Throw()
    {
        _soundPlayer.Play(_thrown.Count switch { >= 4 => Sounds.DiceRoll1, >= 2 => Sounds.DiceRoll2, _ => Sounds.DiceRoll3 });
        _cup.Tip();
        _dice.Animate(_thrown, _area.InCup);
    }
}
