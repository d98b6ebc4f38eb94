namespace Components.Tutorials;

/// <summary>The first evening: what the host says in the lobby, at the tables and at the first chests.</summary>
public static class OverlayTutorials
{
    private const AftermathStageBehaviour Everything = AftermathStageBehaviour.HideHighlight | AftermathStageBehaviour.HideBackground | AftermathStageBehaviour.HideMascot;

    public static readonly TutorialsConfigProvider All = new(
        new TutorialConfiguration(TutorialKeys.PlayGame,
            AtHome("Play", Figures.Mascot.Wave, Captions.Hints.Play) with { PointerSettings = new(PointerPositionOffset: new Vector2(120, -20)) }),
        new TutorialConfiguration(TutorialKeys.SelectGame,
            AtTables("Stakes", Figures.Mascot.Talk, Captions.Hints.Stakes) with
            {
                StageInteractionType = TutorialStageInteraction.ClickOnConfirm,
                AftermathStageBehaviour = AftermathStageBehaviour.None,
            },
            AtTables("Play", Figures.Mascot.PointLeft, Captions.Hints.TakeSeat, TutorialMascotBehaviour.SwitchDialog) with
            {
                PointerSettings = new(PointerPositionOffset: new Vector2(160, -20)),
            }),
        // Everything stays while the lock opens, so that its clock is seen, and goes on with the next one.
        new TutorialConfiguration(TutorialKeys.ChestLobbyOpen,
            AtFirstChest(Figures.Mascot.Throw, Captions.Hints.Chest) with
            {
                AftermathStageBehaviour = AftermathStageBehaviour.None,
                AftermathMessage = Captions.Hints.ChestUnlocks,
            }),
        new TutorialConfiguration(TutorialKeys.ChestLobbyOpenFinal,
            AtFirstChest(Figures.Mascot.Cheer, Captions.Hints.ChestReady)),
        new TutorialConfiguration(TutorialKeys.ChestOpen,
            Stage(SceneNames.Popup_Chest, "OpenNow", Figures.Mascot.Talk, Captions.Hints.OpenNow) with
            {
                StageInteractionType = TutorialStageInteraction.ClickOnConfirm,
                // On the chest's name, so that all is seen that can be inside.
                PopupPosition = new Vector2(0, 180),
                HostScale = 0.6f,
            }));

    /// <summary>The lobby's own host seems to speak: this one stands in his place.</summary>
    private static TutorialStage AtHome(string thing, string animation, string words) =>
        Stage(SceneNames.Lobby_Main, thing, animation, words) with { PopupPosition = new Vector2(0, 595), PopupAnchors = Anchors.Bottom };

    /// <summary>The chest's light goes beyond its place, the frame doesn't.</summary>
    private static TutorialStage AtFirstChest(string animation, string words) => AtHome("Chest", animation, words) with
    {
        HighlightObjectSettings = new(SceneNames.Lobby_Main, "Chest", GraphicObjectPath: "Fade"),
        PointerSettings = new(PointerPositionOffset: new Vector2(50, -70)),
    };

    private static TutorialStage AtTables(string thing, string animation, string words, TutorialMascotBehaviour behaviour = TutorialMascotBehaviour.ResetAndShowDialog) =>
        Stage(SceneNames.SelectGameScene, thing, animation, words, behaviour) with { PopupPosition = new Vector2(0, -55), HostScale = 0.75f };

    private static TutorialStage Stage(
        string scene, string thing, string animation, string words, TutorialMascotBehaviour behaviour = TutorialMascotBehaviour.ResetAndShowDialog) => new()
    {
        InitializationData = new(behaviour, animation, words, Captions.Hints.GotIt),
        StageInteractionType = TutorialStageInteraction.ClickOnObject,
        HighlightSettings = new(Enabled: true),
        HighlightObjectSettings = new(scene, thing),
        HighlightType = HighlightType.Square,
        SoundOnStart = Sounds.RewardShowed,
        AftermathStageBehaviour = Everything,
    };
}
