namespace Core;

#pragma warning disable CS8981 // Groups are named as in the translators' lists.

/// <summary>The translations that code fetches by itself, in the language in effect. Places like "{0}" are left to the caller.</summary>
public static class ScriptLocalization
{
    public static string dh_time => Translate("dh_time");
    public static string hm_time => Translate("hm_time");
    public static string ms_time => Translate("ms_time");
    public static string dublicate => Translate("dublicate");
    public static string collected => Translate("collected");
    public static string chips => Translate("chips");
    public static string power_dice => Translate("power dice");
    public static string exp_to_next_level => Translate("exp to next level");
    public static string some_lvl => Translate("some lvl");
    public static string popular => Translate("popular");
    public static string best_deal => Translate("best deal");
    public static string more_on_purchase => Translate("more on purchase");
    public static string selected => Translate("selected");
    public static string select => Translate("select");
    public static string searching => Translate("searching");
    public static string parts => Translate("parts");
    public static string risk_game => Translate("risk game");
    public static string duel => Translate("duel");
    public static string play_with_friends_across => Translate("play with friends across");
    public static string connect => Translate("connect");
    public static string login => Translate("login");
    public static string logout => Translate("logout");
    public static string rematch_accept => Translate("rematch accept");
    public static string rematch_decline => Translate("rematch decline");
    public static string invite_url_message => Translate("invite url message");
    public static string challenge_bet => Translate("challenge bet");
    public static string online => Translate("online");
    public static string offline => Translate("offline");
    public static string busy => Translate("busy");
    public static string accept_btn => Translate("accept btn");
    public static string add_friend_btn => Translate("add friend btn");
    public static string challenge_btn => Translate("challenge btn");
    public static string reconnecting => Translate("reconnecting");
    public static string creating_room => Translate("creating room");
    public static string waiting_for_friend => Translate("waiting for friend");
    public static string tournament => Translate("tournament");
    public static string share_tournament_reward_fb => Translate("share_tournament_reward_fb");
    public static string share_content_message => Translate("share_content_message");
    public static string top_n => Translate("top n");
    public static string get_now => Translate("get now");

    public static class chest_opening
    {
        public static string tap_to_continue => Translate("chest_opening/tap to continue");
        public static string tap_to_open => Translate("chest_opening/tap to open");
    }

    public static class game
    {
        public static string wrong_dice_choice_message => Translate("game/wrong dice choice message");
        public static string select_dice_message => Translate("game/select dice message");
        public static string pick_dice_message => Translate("game/pick dice message");
        public static string opponents_turn => Translate("game/opponents turn");
        public static string incomplete_choice_message => Translate("game/incomplete choice message");
        public static string time_is_up_message => Translate("game/time is up message");
        public static string dobrix => Translate("game/dobrix");
        public static string top_n_players => Translate("game/top n players");
    }

    public static class rateus
    {
        public static string wehappyrateusmore => Translate("rateus/wehappyrateusmore");
        public static string send => Translate("rateus/send");
        public static string rate_us_in => Translate("rateus/rate us in");
        public static string neutral => Translate("rateus/neutral");
        public static string dontlike => Translate("rateus/dontlike");
    }

    public static class select_game
    {
        public static string some_pts_ => Translate("select_game/some pts.");
    }

    public static class settings
    {
        public static string version => Translate("settings/version");
    }

    private static string Translate(string term) => GameLoop.Current.Terms.Text(term);
}
