using Orvane.Model;
using Orvane.Model.Master;

namespace Orvane.Content.Rows;

/// <summary>What the notices tell, the latest first. They open by themselves on the day on which one of these begins.</summary>
static class NewsRows
{
    public static void Add(Draft draft)
    {
        var day = draft.Calendar;
        Tell(
            day.Fair,
            "からくり夜祭り、ただいま開店",
            "横丁の灯りがともりました。木札を集めると、屋台の品と交換できます。金魚のねじは、巻きすぎないでください。",
            area: 201
        );
        Tell(
            day.Laundry,
            "竜の大洗濯、はじまりました",
            "背中の広いお客さまが、川で順番を待っています。石けんは、使ったぶんだけ品物になります。",
            area: 203
        );
        Tell(
            day.Suitor,
            "百年おくれの求婚者が到着しました",
            "花束は、少ししおれています。お相手は、まだ怒っています。どなたか、間に立ってください。",
            area: 204
        );
        Tell(
            day.Stop,
            "臨時停車のお知らせ",
            "星の汽車が、一週間だけ停車します。乗りおくれた方は、いまのうちに追いついてください。",
            area: 205
        );
        Tell(
            (day.Morning(LoginRows.RehearsalFrom), day.Morning(LoginRows.RehearsalTo)),
            "次の芝居の稽古がはじまりました",
            "来た日にひとつ、差し入れがあります。休んだら、次に来た日に続きをお渡しします。いつまでかは、台紙に書いてあります。初日には、主役がごあいさつにうかがいます。"
        );

        void Tell((int From, int To) run, string title, string text, int area = 0) =>
            draft.Server.News.Add(
                new()
                {
                    StartAt = run.From,
                    EndAt = run.To,
                    Title = title,
                    Text = area == 0 ? text : text + OpensAfter(QuestRows.OpenerOf(area)),
                }
            );

        // Whoever has only begun can't go there yet.
        string OpensAfter(int questId)
        {
            var quest = draft.Get<MainQuest>(questId);
            return $"ご入場は、第{quest.number_of_story_banner}話「{quest.Title()}」のあとからです。";
        }
    }
}
