using Orvane.Model.Master;

namespace Orvane.Content.Rows;

/// <summary>Messages, tips, help, sounds and settings.</summary>
sealed class TextRows(Draft draft)
{
    /// <summary>Characters that a synthetic voice speaks in a second, and what it needs to begin and end.</summary>
    const int MillisecondsPerLetter = 95, MillisecondsAround = 350;

    public void Add()
    {
        AddDialogs();
        AddTips();
        AddHelp();
        AddVoices();
        AddSounds();
        foreach (string[] c in TextTable.Read(MessageTexts.Marquees, 3)) draft.Add(new Marquee { id = int.Parse(c[0]), name = c[1], text = c[2] });
        for (int number = 8001; number <= 8006; number++)
            draft.Add(new Transition { id = number, filename = $"publicity_{number}", start_at = Calendar.AlwaysFrom, end_at = Calendar.AlwaysTo });
        draft.Add(new ClientConfig { id = 1, allow_recommend_review = true });
    }

    void AddDialogs()
    {
        int id = 0;
        foreach (string[] c in TextTable.Read(MessageTexts.Questions, 5))
            draft.Add(new Dialog { id = ++id, name = c[0], title = c[1], text = c[2], dialog_type = DialogType.TwoButton, button1 = c[3], button2 = c[4] });
        foreach (string[] c in TextTable.Read(MessageTexts.Notices, 3))
            draft.Add(new Dialog { id = ++id, name = c[0], title = c[1], text = c[2], dialog_type = DialogType.OneButton, button1 = "O K" });
    }

    void AddTips()
    {
        int id = 0;
        foreach (string[] c in TextTable.Read(MessageTexts.DownloadTips, 1)) Tip(c[0], TipsContainer.TIPS_ASSET_DOWNLOAD, 1, 999);
        foreach (string[] c in TextTable.Read(MessageTexts.BattleTips, 3)) Tip(c[2], TipsContainer.TIPS_BATTLE_LOADING, int.Parse(c[0]), int.Parse(c[1]));

        void Tip(string text, int type, int from, int to) => draft.Add(new Tips
        {
            id = ++id, text = text, type = type, weight = 1, rank_min = from, rank_max = to, start_at = Calendar.AlwaysFrom, end_at = Calendar.AlwaysTo,
        });
    }

    void AddHelp()
    {
        foreach (string[] c in TextTable.Read(MessageTexts.Helps, 5)) Help(int.Parse(c[0]), c[1], c[2], int.Parse(c[3]), int.Parse(c[4]));
        foreach (var area in draft.All<Area>().Where(area => area.screen_in_help_id > 0))
            Help(area.screen_in_help_id, $"Area_{area.id}", area.name + "のてびき", 2, 1);

        // Each row has pictures of its own: its number, then the page.
        void Help(int id, string name, string title, int size, int pages) => draft.Add(new ScreenInHelp
        {
            id = id, name = name, title = title, size = size, banners = [.. Enumerable.Range(1, pages).Select(page => id * 10 + page)],
        });
    }

    void AddVoices()
    {
        foreach (string[] c in TextTable.Read(MessageTexts.Voices, 3))
        {
            int id = int.Parse(c[0]);
            draft.Add(new Voice
            {
                id = id, sound_id = id, voice_group = VoiceGroup.Home, on_flag = c[1] == "on", text = c[2],
                voice_msec = MillisecondsAround + c[2].Length * MillisecondsPerLetter,
            });
        }
    }

    /// <summary>Every cue with its sheet. The sheet is loaded wherever the cue is played.</summary>
    void AddSounds()
    {
        Sheet("bgm_internal", "BGM", "bgm_100001,bgm_110001");
        Sheet("bgm_menu_common", "BGM", "bgm_110002,bgm_110003,bgm_110004");
        Sheet("bgm_battle_common", "BGM", "bgm_120001,bgm_120002,bgm_120003,bgm_120004");
        Sheet("bgm_120011", "BGM", "bgm_120011");
        Sheet("bgm_120012", "BGM", "bgm_120012");
        Sheet("se_internal", "SE", "se_select,se_decision_normal,se_cancel,se_slide");
        Sheet("se_menu_common", "SE",
            "se_purchase,se_obtain_rare,se_acquisition_start,se_loginbonus_start,se_loginbonus_stamp,se_stamina_refresh," +
            "se_quest_start,se_jump,se_enemy_death,se_parameter_up,se_exp_up,se_worldmap_place_emergence,se_worldmap_boss_emergence," +
            "se_strengthening,se_strengthening_stop,se_stylelevelup,se_enhancement_words,se_enhancement_bonus,se_limitbreak_peace," +
            "se_limitbreak_absorption,se_limitbreak_styleup,se_limitbreak_words,se_skill_awakening_shot,se_skill_kakusei_right," +
            "se_skill_kakusei_icon_shine,se_skill_kakusei_words,se_training_hit,se_training_buy1,se_training_buy2,se_eng_hokyu," +
            "se_enseishutugeki,se_enseikanryou,se_weapon_powerup_absorption,se_weapon_powerup_words,se_weapon_evolve_absorption," +
            "se_weapon_evolve_rising,se_weapon_evolve_Inhale,se_equipment_sell");
        Sheet("se_battle_common", "SE",
            "se_go,se_battle_start,se_battle_move,se_battle_boss_appearance,se_retire,se_inspiration,se_od_full,se_od_on,se_od_turn," +
            "se_cooperation,se_cooperation_od,se_cooperation_cutin,se_win,se_result_show,se_parameter_up_2,se_player_lv_up");
        Sheet("se_episode_common", "SE", "se_episode_door,se_episode_steps,se_episode_wind,se_episode_bell,se_episode_impact");
        foreach (var type in Enum.GetValues<BattleType>())
            Sheet($"SE{(int)type:00}", "SE", string.Join(',', new[] { "swing", "hit", "cast" }.Select(part => $"se_skill_{(int)type:00}_{part}")));
        foreach (var (sheet, prefix, first) in new[] { ("VOICESmith", "smith_", 1), ("VOICEDojo", "dojo_", 11), ("VOICEShop", "shop_", 21), ("VOICELogin", "login_", 31) })
            Sheet(sheet, "VOICE", string.Join(',', Enumerable.Range(first, 5).Select(id => prefix + id)));

        void Sheet(string sheet, string type, string cues) =>
            draft.AddFrom(draft.All<Sound>().Count + 1, cues.Split(',').Select(cue => new Sound { cueName = cue, type = type, cueSheetName = sheet }));
    }
}
