namespace localization;

public static partial class TextLocalization
{
    /// <summary>The names are used as they stand: in file names and towards servers.</summary>
    public enum Locale
    {
        xx_XX = -1,
        en_US = 0,
        en_PH = 1,
        en_SG = 2,
        pt_BR = 3,
        de_DE = 4,
        dk_DK = 5,
        el_GR = 6,
        es_ES = 7,
        es_MX = 8,
        fr_FR = 9,
        fi_FI = 10,
        it_IT = 11,
        ko_KR = 12,
        nl_NL = 13,
        no_NO = 14,
        pl_PL = 15,
        ro_RO = 16,
        ru_RU = 17,
        se_SE = 18,
        th_TH = 19,
        tr_TR = 20,
        vn_VN = 21,
        zh_CN = 22,
        zh_MY = 23,
        zh_TW = 24,
        ja_JP = 25,
        cs_CZ = 26,
    }
}
