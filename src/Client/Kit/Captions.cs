namespace Kit;

/// <summary>Keys of the texts that stand in the layouts of screens. Labels take them by <c>Term</c> and follow the language.</summary>
public static class Captions
{
    /// <summary>The level that opens it.</summary>
    public const string Locked = "tutorial/unlock_lvl";

    /// <summary>A score.</summary>
    public const string Points = "select_game/some pts.";
    public const string Rewards = "ui/common/rewards";
    public const string Duplicate = "dublicate";
    public const string Collected = "collected";

    /// <summary>The kinds of matches.</summary>
    public static class Modes
    {
        public const string Duel = "duel";
        public const string Risk = "risk game";
        public const string Tournament = "tournament";
    }

    public static class Login
    {
        public const string Title = "ui/login/title";
        public const string PlayWithFriends = "play with friends across";
        public const string Connecting = "connect";
        public const string Guest = "ui/login/guest";
        public const string Or = "ui/login/or";
        public const string Legal = "ui/login/legal";
    }

    /// <summary>The search for an opponent.</summary>
    public static class Search
    {
        public const string Title = "ui/search/title";
        public const string Pot = "ui/search/pot";
        public const string Searching = "searching";
    }

    /// <summary>What the message box says by itself.</summary>
    public static class Message
    {
        public const string CheaperTable = "ui/message/cheaper_table";
        public const string GameEnded = "ui/message/game_ended";
        public const string Understood = "sysmes/warn_gbtxt";
    }

    /// <summary>The sheet in place of a real sign-in service.</summary>
    public static class SignIn
    {
        public const string Title = "ui/sign_in/title";

        /// <summary>The service's name.</summary>
        public const string Text = "ui/sign_in/text";
        public const string Accept = "ui/sign_in/accept";
        public const string Cancel = "ui/sign_in/cancel";
    }

    public static class Lobby
    {
        public const string Play = "ui/common/play";
        public const string Shop = "ui/lobby/shop";
        public const string Collection = "ui/lobby/collection";
        public const string Home = "ui/lobby/home";
        public const string Profile = "ui/lobby/profile";
        public const string Events = "ui/lobby/events";
    }

    public static class Settings
    {
        public const string Title = "ui/settings/title";
        public const string Music = "ui/settings/music";
        public const string Sounds = "ui/settings/sounds";
        public const string LogIn = "login";
        public const string LogOut = "logout";
        public const string Rules = "ui/settings/rules";
        public const string Language = "ui/settings/language";
        public const string Tutorial = "ui/settings/tutorial";
        public const string Terms = "ui/settings/terms";
        public const string Privacy = "ui/settings/privacy";
        public const string DeleteAccount = "ui/settings/delete_account";

        /// <summary>The version.</summary>
        public const string Version = "settings/version";
    }

    public static class Languages
    {
        public const string Ok = "ui/common/ok";

        /// <summary>As those who speak it call it.</summary>
        public static string NameOf(Language language) => $"ui/language/{language}";
    }

    public static class Profile
    {
        public const string Main = "ui/profile/main";
        public const string Avatars = "ui/profile/avatars";

        /// <summary>The level.</summary>
        public const string Level = "some lvl";

        /// <summary>What is missing.</summary>
        public const string ToNextLevel = "exp to next level";

        /// <summary>On an avatar that the player hasn't had for long.</summary>
        public const string New = "ui/common/got_new";
    }

    public static class Rules
    {
        public const string Turn = "ui/rules/turn";
        public const string Single = "ui/rules/single";
        public const string Three = "ui/rules/three";
        public const string Six = "ui/rules/six";
        public const string AllSix = "ui/rules/all_six";
        public const string Bank = "ui/rules/bank";
        public const string Dobrix = "ui/rules/dobrix";
        public const string PowerDice = "ui/rules/power_dice";
    }

    /// <summary>The sheet in place of an advert.</summary>
    public static class Advert
    {
        public const string Title = "ui/advert/title";
        public const string Text = "ui/advert/text";
        public const string Reward = "ui/advert/reward";
        public const string Earned = "ui/advert/earned";
        public const string Over = "ui/advert/over";
        public const string Close = "ui/advert/close";
        public const string None = "ui/advert/none";
    }

    /// <summary>What has changed in the game.</summary>
    public static class News
    {
        public const string Title = "ui/news/title";
        public const string Tables = "ui/news/tables";
    }

    /// <summary>The choice of a table.</summary>
    public static class Creation
    {
        public const string Entry = "select_game/entry";
        public const string LeagueStars = "ui/create/league_stars";
        public const string Win = "ui/create/win";
        public const string Loss = "ui/create/loss";
        public const string Practice = "ui/create/practice";
        public const string DiceOff = "ui/create/dice_off";
        public const string DiceOn = "ui/create/dice_on";
        public const string RulesDuel = "ui/create/rules_duel";
        public const string RulesRisk = "ui/create/rules_risk";
        public const string TopLeague = "ui/create/top_league";

        /// <summary>The time until then.</summary>
        public const string SeasonEnds = "league/timer_season";

        /// <summary>The level that opens them.</summary>
        public const string LeaguesLocked = "league/unlock_lvl";
    }

    /// <summary>The games table.</summary>
    public static class Table
    {
        public const string Roll = "ui/game/roll";
        public const string Bank = "ui/game/bank";
        public const string DobrixTitle = "ui/game/dobrix_title";
        public const string DobrixText = "ui/game/dobrix_text";
        public const string SaveRoll = "ui/game/save_roll";
        public const string AcceptLoss = "ui/game/accept_loss";

        /// <summary>What the power dice at the table's edges do.</summary>
        public const string AdditionalRoll = "ui/game/additional_roll";
        public const string DoublePoints = "ui/game/double_points";
        public const string Bet = "ui/game/bet";
        public const string Goal = "ui/game/goal";
        public const string Offline = "offline";
        public const string Place = "ui/game/place";
        public const string Prize = "ui/game/prize";
        public const string Total = "ui/game/total";

        /// <summary>How many players the list shows.</summary>
        public const string Top = "game/top n players";
        public const string ChestComplete = "game/chest_complete";

        /// <summary>The missing points.</summary>
        public const string ChestPointsLeft = "game/chest_pts_left";
    }

    /// <summary>The first lesson, and the offer to take it.</summary>
    public static class Tutorial
    {
        public const string Offer = "ui/suggestion/text";
        public const string Start = "ui/suggestion/start";
        public const string Skip = "ui/suggestion/skip";
        public const string ClickToContinue = "chest_opening/tap to continue";
        public const string Leave = "game_tutorial/leave_msg";

        /// <param name="number">From 1 to 18.</param>
        public static string Message(int number) => $"game_tutorial/msg_{number}";
    }

    /// <summary>The question whether to leave a duel.</summary>
    public static class LeaveGame
    {
        public const string Title = "ui/leave/title";
        public const string Text = "ui/leave/text";
        public const string Lose = "ui/leave/lose";
        public const string NextChest = "ui/leave/next_chest";
        public const string Stay = "sysmes/leavem_gbtxt";
        public const string Leave = "sysmes/leavem_obtxt";
    }

    /// <summary>How a match has ended.</summary>
    public static class Over
    {
        public const string NoRewards = "ui/over/no_rewards";
        public const string NewGame = "ui/over/new_game";
        public const string Rematch = "ui/over/rematch";
        public const string Continue = "ui/over/continue";
        public const string YourScore = "your score";
        public const string Standings = "ui/tournament/leaderboard";
    }

    public static class Leagues
    {
        public const string Title = "ui/league/title";
    }
}
