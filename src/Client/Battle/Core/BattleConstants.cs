/// <summary>The values that the whole battle compares with.</summary>
public static class BattleConstants
{
    public const int BASE_HIT = 100;
    /// <summary>
    /// NextTurn passes this through BattleUtils.getAddPower for the living enemies when the same
    /// wave goes on for another turn. A monster whose boss value is 2 is skipped there and gains
    /// none.
    /// </summary>
    public const int DEFAULT_POWER_ADD_VALUE = 75;
    public const int ELEMENT_EXTRA_DAMAGE = 1;
    /// <summary>
    /// A float although written as a whole number, so a product with an integer is a float too and
    /// needs a cast before it is stored as an integer.
    /// </summary>
    public const float MAIN_HURT_FACT = 1;
    public const float SUB_HURT_FACT = 0.5f;
    /// <summary>
    /// Zero is also what an unset int holds, so a position that was never assigned compares equal
    /// to this one.
    /// </summary>
    public const int MAIN_TARGET_POSITION = 0;

    // ConfEffect.effectType
    public const int BattleEffectPar = 1;
    public const int BattleEffectSkeleton = 2;
    public const int BattleEffectUI = 3;

    // The keys of the words that float over fighters
    public const string NO_HERO_HURT_TEXT = "battle_text_nohero";
    public const string WEAK_HURT_TEXT = "battle_text_weak";
    public const string STRONG_HURT_TEXT = "battle_text_strong";
    public const string NOT_HIT_TEXT = "battle_text_miss";
    public const string DODGE_HURT_TEXT = "battle_text_dodge";
    public const string DODGE_HURT_PRITECT = "battle_text_protect";
    public const string BATTLE_TEXT_SILENCED = "battle_text_silenced";
    public const string BATTLE_TEXT_CRITICAL = "battle_text_critical";
    public const string BATTLE_TEXT_COUNTERATK = "battle_text_counterAtk";
    /// <summary>
    /// Name and key differ here, as in the next two constants, so search for the key as well as the
    /// name before changing either.
    /// </summary>
    public const string BATTLE_TEXT_STUNNED = "titan_battle_weak_desc_002";
    public const string BATTLE_TEXT_RESIST = "skill_name_resist";
    public const string BATTLE_TEXT_UNHURT = "skill_name_littleHurt";
    public const string BATTLE_TEXT_TAUNT = "skill_name_taunt";
    public const string BATTLE_TEXT_PROTECT = "skill_name_protect";
    public const string BATTLE_TEXT_BYPASS = "des_impact_bypass";
    public const string IS_TEXT_GHOST = "impact_tip_ghost";

    // ConfImpact.buffType
    public const int BUFF_TYPE_NO_CLEAR = 0;
    public const int BUFF_TYPE_BUFF = 1;
    public const int BUFF_TYPE_DEBUFF = 2;
    public const int BUFF_TYPE_SCREEN = 3;
    public const int BUFF_TYPE_FAMILY = 4;
    /// <summary>
    /// No constant here holds 5, so the values can't be walked as an unbroken range.
    /// </summary>
    public const int BUFF_TYPE_REALM = 6;

    // ConfImpact.buffAdd
    public const int AddbuffType1 = 1;
    public const int AddbuffType2 = 2;
    public const int AddbuffType3 = 3;
    public const int AddbuffType4 = 4;
    public const int AddbuffType5 = 5;
    public const int AddbuffType6 = 6;

    // The skills that talents grant
    public const int TALENTS_Revive_75_new = 1000;
    /// <summary>
    /// The number that ends a name is not the id: 70 stands beside 1001, and 71 beside 1002.
    /// </summary>
    public const int TALENTS_Wound_70 = 1001;
    public const int TALENTS_Manashield_71 = 1002;
    public const int TALENTS_Companion_72 = 1003;
    public const int TALENTS_Protect_73 = 1004;
    public const int TALENTS_Resist_74 = 1005;
    /// <summary>
    /// A different id from TALENTS_Revive_75_new, which is 1000; a comparison with one doesn't
    /// match the other.
    /// </summary>
    public const int TALENTS_Revive_75 = 1006;
    public const int TALENTS_Pierce_76 = 1007;
    public const int TALENTS_Evade_77 = 1008;
    public const int TALENTS_Jinx_78 = 1009;
    public const int TALENTS_Delay_79 = 1010;

    /// <summary>When the last damage number was started; kept by the views.</summary>
    public static float DamageUITime { get; set; }
}
