using GameLogic;
using Protocol;

namespace Server.Tests.Matches;

/// <summary>The match as a client pieces it together from what it is sent.</summary>
internal sealed class Mirror(int self, int players, int rounds)
{
    private List<int>[] _scores = [];
    private List<short>[] _flags = [];
    private List<int> _roll = [];
    private List<int> _aside = [];
    private List<int[]> _rows = [];
    private int _active;
    private byte _state;

    public bool HasBegun => _scores.Length > 0;

    /// <summary>The result that was shown, once the match is over.</summary>
    public Table? Result { get; private set; }

    public bool IsMyTurn => HasBegun && Result is null && _active == self;

    public byte State => _state;

    public IReadOnlyList<int> Roll => _roll;

    /// <summary>Places in the roll of the dice set aside.</summary>
    public IReadOnlyList<int> Aside => _aside;

    public int Points => _scores[self - 1][^1];

    public bool HasUsed(short powerDie) => _flags[self - 1].Exists(flags => (flags & powerDie) != 0);

    public void Apply(Table said)
    {
        switch (said.Get<short>(0))
        {
            case 30:
                Result = null;
                _scores = [.. Enumerable.Range(0, players).Select(_ => new List<int> { 0 })];
                _flags = [.. Enumerable.Range(0, players).Select(_ => new List<short> { 0 })];
                BeginTurn(said.Get<int>(2));
                break;
            case 11:
                _roll = [.. new Roll(said.Get<string>(2))];
                _aside = [];
                if (_roll.Count == 6)
                    _rows = [];
                _state = said.Get<bool>(3) ? (byte)3 : (byte)2;
                break;
            case 12:
                // A client reports it when the points are not those of the dice that it shows.
                int[] row = [.. _aside.Select(index => _roll[index]).Order()];
                Assert.Equal(Scoring.Of(row), said.Get<int>(2));
                _rows.Add(row);
                Assert.Equal(Math.Min(5, _rows.Count), said.Get<int>(4));
                _scores[_active - 1][^1] += said.Get<int>(2);
                _roll = [];
                _aside = [];
                break;
            case 13 when said.Get<int>(1) != self:
                Assert.Equal(_roll[said.Get<byte>(2)], said.Get<byte>(3));
                Move(said.Get<byte>(2), said.Get<byte>(4) == 1);
                break;
            case 14:
                UsePowerDie(said.Get<string>(2));
                break;
            case 15:
                _scores[_active - 1][said.Get<int>(3) - 1] = said.Get<int>(4);
                if (said.Get<string>(2) == "dobrix")
                    _flags[_active - 1][^1] |= 8;
                if (players == 1 && said.Get<int>(3) < rounds)
                {
                    BeginRound();
                    BeginTurn(_active);
                }

                break;
            case 20 when said.Get<int>(1) != _active:
                if (said.Get<bool>(3))
                    BeginRound();
                BeginTurn(said.Get<int>(1));
                break;
            case 50:
                Result = said.Get<Table>(1);
                break;
        }
    }

    public void Move(int index, bool aside)
    {
        _aside.Remove(index);
        if (aside)
            _aside.Add(index);
        _aside.Sort();
    }

    /// <summary>Starts anew from the state the server sends.</summary>
    public void Restore(Table snapshot)
    {
        _active = snapshot.Get<int>(0);
        _scores = [.. snapshot.Get<int[][]>(3).Select(scores => scores.ToList())];
        _flags = [.. snapshot.Get<short[][]>(4).Select(flags => flags.ToList())];
        _roll = [.. snapshot.Get<byte[]>(5)];
        _aside = [.. snapshot.Get<byte[]>(6)];
        _rows = [.. snapshot.Get<byte[][]>(7).Select(row => row.Select(value => (int)value).ToArray())];
        _state = snapshot.Get<byte>(9);
    }

    public void AssertEqualTo(Table snapshot)
    {
        var isEqual = snapshot.Get<int>(0) == _active
            && snapshot.Get<int[][]>(3).Zip(_scores).All(pair => pair.First.AsSpan().SequenceEqual([.. pair.Second]))
            && snapshot.Get<short[][]>(4).Zip(_flags).All(pair => pair.First.AsSpan().SequenceEqual([.. pair.Second]))
            && snapshot.Get<byte[]>(5).Select(value => (int)value).SequenceEqual(_roll)
            && snapshot.Get<byte[]>(6).Select(index => (int)index).SequenceEqual(_aside)
            && snapshot.Get<byte[][]>(7).Length == _rows.Count
            && snapshot.Get<byte[][]>(7).Zip(_rows).All(pair => pair.First.Select(value => (int)value).SequenceEqual(pair.Second))
            && snapshot.Get<byte>(9) == _state;
        Assert.True(isEqual, isEqual ? "" : $"Player {self} believes {this}, the server {snapshot}");
    }

    public override string ToString() =>
        $"{_active}, {Lists(_scores)}, {Lists(_flags)}, [{string.Join(", ", _roll)}], [{string.Join(", ", _aside)}], {Lists(_rows)}, {_state}";

    private static string Lists<T>(IEnumerable<IEnumerable<T>> lists) =>
        $"[{string.Join(", ", lists.Select(list => $"[{string.Join(", ", list)}]"))}]";

    private void UsePowerDie(string token)
    {
        var flags = _flags[_active - 1];
        switch (token)
        {
            case "AR":
                _rows = [];
                flags[^1] |= 4;
                break;
            case "-F":
                _roll = [];
                _state = 4;
                flags[^1] |= 2;
                break;
            case "X2":
                _scores[_active - 1][^1] *= 2;
                flags[^1] |= 1;
                break;
        }
    }

    private void BeginRound()
    {
        foreach (var scores in _scores)
            scores.Add(0);
        foreach (var flags in _flags)
            flags.Add(0);
    }

    private void BeginTurn(int active)
    {
        _active = active;
        _state = 1;
        _roll = [];
        _aside = [];
        _rows = [];
    }
}
