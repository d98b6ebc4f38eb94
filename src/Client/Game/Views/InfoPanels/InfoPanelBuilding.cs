namespace GameUI;

/// <summary>The small pieces of the info panels.</summary>
internal static class InfoPanelBuilding
{
    private const float FactsWidth = 522;

    /// <summary>Takes the opponent's place where there is none.</summary>
    public static Node Facts(this Node node, Sprite sheet)
    {
        node.Place(442, 0, FactsWidth, 188).Panel(sheet);
        return node;
    }

    /// <summary>One of several cells side by side.</summary>
    public static Node Fact(this Node facts, string name, string term, int index, int count)
    {
        var width = (FactsWidth - 24) / count;
        if (index > 0)
            facts.Child("Divider").Place(12 + index * width - 1.5f, 44, 3, 100).Panel(MatchPlates.FactsDivider);
        var cell = facts.Child(name).Place(12 + index * width, 0, width, 188);
        cell.Child("Caption").Place(10, 36, width - 20, 36).Term(term, MatchPlates.FactCaption).UpperCase = true;
        return cell;
    }

    /// <param name="picture">Stands before the number.</param>
    public static Label Number(this Node cell, string? picture = null)
    {
        var width = cell.Size.X;
        if (picture == null)
            return cell.Child("Number").Place(10, 84, width - 20, 60).Label("", MatchPlates.FactNumber);
        cell.Child("Icon").Place(12, 90, 46, 46).Picture(picture);
        return cell.Child("Number").Place(62, 84, width - 74, 60).Label("", MatchPlates.FactNumber);
    }

    public static Label PrizePennant(this Node pennant)
    {
        pennant.Panel(MatchPlates.Pennant);
        var caption = pennant.Child("Caption").Place(24, 17, 72, 32).Term(Captions.Table.Prize, MatchPlates.PennantCaption);
        caption.UpperCase = true;
        pennant.Child("Chips").Place(34, 46, 52, 52).Picture(Art.Icons.Chips);
        return pennant.Child("Number").Place(19, 94, 82, 48).Label("", MatchPlates.PennantNumber);
    }

    /// <summary>"Bet" and the number, as wide as they are together.</summary>
    public static Label BetPill(this Node pill)
    {
        pill.TablePill("Caption").Term(Captions.Table.Bet);
        return pill.PillText("Number");
    }

    /// <summary>A word below the players, as wide as it is.</summary>
    public static Label TablePill(this Node pill, string name = "Text")
    {
        pill.Panel(TablePlates.Message);
        pill.Add(new Line { FitsContent = true, Gap = 8, Align = Align.Middle, Padding = new Sides(22, 22, 1, 4) });
        return pill.PillText(name);
    }

    private static Label PillText(this Node pill, string name)
    {
        var label = pill.Child(name).Centre(0, 0).Label("", TablePlates.MessageText.Sized(25), Fit.None);
        label.FitsContent = true;
        return label;
    }

    /// <summary>The clock at the buttons, where the player's eyes are, with a light that flashes when his time begins anew.</summary>
    public static (Label Seconds, Image Light) SmallClock(this Node clock)
    {
        clock.Panel(MatchPlates.SmallClock);
        var height = clock.Size.Y;
        clock.Child("Stopwatch").Fasten(Anchors.Left, height * 0.6f, 0, height * 0.86f, height * 0.86f).Picture(Art.Icons.Timer);
        var seconds = clock.Child("Seconds").Fill(left: height, right: 14, bottom: 2).Label("", Letters.NumberOnDark.Sized(34), Fit.None);
        seconds.FixedDigits = true;
        var light = clock.Child("Light").Fill().Panel(MatchPlates.SmallClockLight);
        light.Alpha = 0;
        return (seconds, light);
    }
}
