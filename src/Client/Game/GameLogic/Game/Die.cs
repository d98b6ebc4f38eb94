using System.Diagnostics.CodeAnalysis;

namespace GameLogic;

/// <summary>One die of the current roll. Two dice are the same only when they are one object; their order is that of their values.</summary>
[SuppressMessage("Design", "CA1036", Justification = "Dice are sorted, never compared by hand.")]
public sealed class Die : IDie, IComparable<Die>
{
    private readonly Live<bool> _isFramedInternal = new();
    private readonly Live<bool> _isTutorialFramedInternal = new();

    public Die(bool isUsed, int value)
    {
        IsUsedReactive = new Live<bool>(isUsed);
        Value = value;
    }

    public int Value { get; }

    /// <summary>Set aside into the desk's current row.</summary>
    public bool IsUsed { get => IsUsedReactive.Value; set => IsUsedReactive.Value = value; }

    /// <summary>Part of the suggested pick.</summary>
    public bool IsFramed { get => _isFramedInternal.Value; set => _isFramedInternal.Value = value; }

    /// <summary>Pointed out by the scripted first match.</summary>
    public bool IsTutorialFramed { get => _isTutorialFramedInternal.Value; set => _isTutorialFramedInternal.Value = value; }

    public Live<bool> IsUsedReactive { get; }

    /// <summary>Whether the frame is seen: a die set aside shows none.</summary>
    public Observable<bool> IsFramedReactive => WhileNotUsed(_isFramedInternal);

    /// <inheritdoc cref="IsFramedReactive"/>
    public Observable<bool> IsTutorialFramedReactive => WhileNotUsed(_isTutorialFramedInternal);

    public int CompareTo(Die? other) => Value.CompareTo(other?.Value);
    public override string ToString() => Value.ToString();

    private Observable<bool> WhileNotUsed(Live<bool> isFramed) => isFramed.CombineLatest(IsUsedReactive, (framed, used) => framed && !used);
}
