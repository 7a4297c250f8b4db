/*
 * Gives a play's full Japanese title and its short code, both read from one switch that returns
 * them as a pair, so that the two texts of a play stay together in one arm.
 */
using Orvane.Model.Master;

namespace Orvane;

/// <summary>The plays of the repertoire, which the characters come from.</summary>
public static class SeriesExtension
{
    public static string ToDisplayName(this Series value) => Name(value).Title;

    public static string ToShortName(this Series value) => Name(value).Code;

    /// <summary>
    /// A value without an arm gets a pair of empty strings instead of an exception, so a newly
    /// added play shows blank names until it has its arm here.
    /// </summary>
    static (string Title, string Code) Name(Series value) =>
        value switch
        {
            Series.Windmill => ("風車町の約束", "KZ"),
            Series.Lantern => ("千の提灯", "CHO"),
            Series.Glass => ("硝子の砂漠", "GLS"),
            Series.Sea => ("逆さまの海", "UMI"),
            Series.Snow => ("雪鳴りの塔", "YUK"),
            Series.Dawn => ("暁の針子", "AKT"),
            Series.Eclipse => ("月蝕歌劇場", "OPR"),
            Series.Beast => ("獣たちの法廷", "LAW"),
            Series.Crown => ("錆びた王冠", "CRN"),
            Series.Butterfly => ("胡蝶の処方箋", "RX"),
            Series.Railway => ("星を拾う鉄道", "EXP9"),
            Series.Thorn => ("茨姫の逆襲", "IBR"),
            Series.Clockwork => ("からくり横丁", "KRK"),
            Series.Dragon => ("竜の大洗濯", "SOAP"),
            Series.Curtain => ("幕間の支配人", "MKA"),
            _ => ("", ""),
        };
}
