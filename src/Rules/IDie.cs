namespace GameLogic;

/// <summary>A die on the table: its face, and whether it has been set aside.</summary>
public interface IDie
{
    bool IsUsed { get; set; }

    int Value { get; }
}
