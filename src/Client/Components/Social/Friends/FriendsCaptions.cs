namespace Kit;

public static partial class Captions
{
    public static class Friends
    {
        public const string Title = "ui/lobby/friends";
        public const string Opponents = "ui/friends/opponents";
        public const string Mine = "ui/friends/mine";
        public const string Requests = "ui/friends/requests";
        public const string Recent = "ui/friends/recent";
        public const string More = "ui/friends/more";
        public const string Nobody = "ui/friends/empty";
        public const string NoOpponents = "ui/friends/no_opponents";

        public const string Challenge = "challenge btn";
        public const string Accept = "accept btn";
        public const string Add = "add friend btn";
        public const string Offline = "offline";
        public const string Online = "online";
        public const string Busy = "busy";

        public const string Practice = "select_game/practice";
        public const string ChooseBet = "ui/bet/title";
        public const string Challenges = "ui/invitation/text";
        public const string Bet = "ui/game/bet";
        public const string Decline = "ui/invitation/decline";
        public const string TooLate = "ui/invitation/over";
    }

    public static class AddFriend
    {
        public const string Title = "ui/add_friend/title";
        public const string Yes = "ui/common/yes";
        public const string No = "ui/common/no";
    }

    public static class Invite
    {
        public const string Title = "ui/invite/title";
        public const string Text = "ui/invite/text";
        public const string Share = "ui/invite/share";
        public const string Copied = "ui/invite/copied";
        public const string OnlyHere = "ui/invite/only_here";
        public const string RewardTitle = "ui/invite/reward_title";
        public const string RewardText = "ui/invite/reward_text";

        // What came of a link.
        public const string FriendsTitle = "ui/invite/friends_title";

        /// <summary>The new friend's name.</summary>
        public const string Friends = "ui/invite/friends_text";
        public const string AskedTitle = "ui/invite/asked_title";
        public const string Asked = "ui/invite/asked_text";
        public const string OwnTitle = "ui/invite/own_title";
        public const string Own = "ui/invite/own_text";
        public const string NotHereTitle = "ui/invite/not_here_title";
        public const string NotHere = "ui/invite/not_here_text";

        // It leads to another server.
        public const string ElsewhereTitle = "ui/invite/elsewhere_title";

        /// <summary>The server's name.</summary>
        public const string Elsewhere = "ui/invite/elsewhere_text";
        public const string BackTitle = "ui/invite/back_title";

        /// <summary>The same.</summary>
        public const string Back = "ui/invite/back_text";
        public const string GoThere = "ui/invite/elsewhere_go";
        public const string StayHere = "ui/invite/elsewhere_stay";
    }
}

public static partial class Art
{
    public static class Friends
    {
        public const string All = "icons/friends";
        public const string Opponents = "icons/leaderboard";
        public const string Add = "icons/add-friend";
    }
}
