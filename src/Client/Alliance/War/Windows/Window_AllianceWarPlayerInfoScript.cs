/// <summary>A fighter of either side with their defence. Its data is their <see cref="WarMemberInfo"/>.</summary>
public class Window_AllianceWarPlayerInfoScript : MembersDialog
{
    /// <summary>
    /// The window must be opened with a WarMemberInfo, for the cast throws on another type.
    /// </summary>
    WarMemberInfo Member => (WarMemberInfo)Data!;

    protected override void bindingData() => BindButton("Panel/GameButton_Ok", GoBack);

    protected override void OnOpen()
    {
        base.OnOpen();
        // Answers the question that initUI asks at its end. The id is compared because a reply
        // about another fighter may still come in while this one is shown. The prompt appears only
        // if the answer is no.
        WhileOpen.Add(ApplicationCMD.AllianceWarCanAttackTarget, answer =>
        {
            if (answer is SCCanAttackTarget reply && reply.targetId == Member.Id)
                Bind<SceneObject>("Panel/Text_Prompt").SetActive(!reply.result);
        });
    }

    protected override void initUI()
    {
        var plate = Bind<ProfilePlate>("Panel/Plate");
        plate.Show(Member.Look);
        plate.HideRank();
        plate.SetNote(Member.OnlineDesc);
        Bind<Image>("Panel/Plate/Image_OnLine").Sprite = Member.OnlineSprite;

        var joined = TimeHelper.Ago(Member.JoinTime);
        Bind<AllianceBanner>("Panel/Alliance/Banner").Show(Member.AllianceIconBgSprite, Member.AllianceIconSprite);
        Bind<Text>("Panel/Alliance/Name").ShowName(Member.AllianceName);
        Bind<Text>("Panel/Alliance/MemberType").Content = AllianceModel.RankName(Member.Type);
        Bind<Text>("Panel/Alliance/JoinTime").SetI18N("player_info_alliance_join_desc_001", joined);

        Bind<Text>("Panel/Power/num").Content = $"{Member.TeamPower}";
        Bind<Text>("Panel/Points/Available").SetI18N("alliance_war_player_score_001", (int)Member.CurrentPoint);
        Bind<Text>("Panel/Points/Bonus").SetI18N("alliance_war_player_score_002", (int)Member.BonusPoint);
        // The cards already in the scene set the number of turns. A card past the end of the list,
        // or at a free position, gets null and hides itself.
        foreach (var (index, card) in Bind<Transform>("Panel/Heroes").Children.Index())
            card.GetComponent<AllianceWarMemberTeamItemScript2>()!.SetData(Member.WarHeroInfos.ElementAtOrDefault(index));
        // Asks for a missing team, not for a beaten or incomplete one: a team with free positions
        // still has its full count.
        Bind<SceneObject>("Panel/Text_Empty").SetActive(Member.WarHeroInfos.Count == 0);
        // Hidden before the request goes out, so that the reply has the last word and no prompt is
        // left from an earlier fighter.
        Bind<SceneObject>("Panel/Text_Prompt").SetActive(false);
        Model.CSCanAttackTarget(Member.Id);
    }
}
