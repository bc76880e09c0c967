<?xml version="1.0" encoding="UTF-8"?>
<tileset version="1.10" name="low_country" tilewidth="24" tileheight="24" tilecount="3416" columns="56">
 <image source="low_country.png" width="1344" height="1464"/>
 <tile id="2689"><animation><frame tileid="2688" duration="260"/><frame tileid="2689" duration="260"/><frame tileid="2690" duration="260"/><frame tileid="2691" duration="260"/></animation></tile>
 <tile id="2692"><animation><frame tileid="2688" duration="260"/><frame tileid="2692" duration="260"/><frame tileid="2693" duration="260"/><frame tileid="2694" duration="260"/></animation></tile>
 <tile id="2695"><animation><frame tileid="2688" duration="260"/><frame tileid="2695" duration="260"/><frame tileid="2696" duration="260"/><frame tileid="2697" duration="260"/></animation></tile>
 <tile id="2698"><animation><frame tileid="2688" duration="260"/><frame tileid="2698" duration="260"/><frame tileid="2699" duration="260"/><frame tileid="2700" duration="260"/></animation></tile>
 <tile id="2701"><animation><frame tileid="2688" duration="260"/><frame tileid="2701" duration="260"/><frame tileid="2702" duration="260"/><frame tileid="2703" duration="260"/></animation></tile>
 <tile id="2704"><animation><frame tileid="2688" duration="260"/><frame tileid="2704" duration="260"/><frame tileid="2705" duration="260"/><frame tileid="2706" duration="260"/></animation></tile>
 <tile id="2707"><animation><frame tileid="2688" duration="260"/><frame tileid="2707" duration="260"/><frame tileid="2708" duration="260"/><frame tileid="2709" duration="260"/></animation></tile>
 <tile id="2710"><animation><frame tileid="2688" duration="260"/><frame tileid="2710" duration="260"/><frame tileid="2711" duration="260"/><frame tileid="2712" duration="260"/></animation></tile>
 <tile id="2713"><animation><frame tileid="2688" duration="260"/><frame tileid="2713" duration="260"/><frame tileid="2714" duration="260"/><frame tileid="2715" duration="260"/></animation></tile>
 <tile id="2716"><animation><frame tileid="2688" duration="260"/><frame tileid="2716" duration="260"/><frame tileid="2717" duration="260"/><frame tileid="2718" duration="260"/></animation></tile>
 <tile id="2719"><animation><frame tileid="2688" duration="260"/><frame tileid="2719" duration="260"/><frame tileid="2720" duration="260"/><frame tileid="2721" duration="260"/></animation></tile>
 <tile id="2722"><animation><frame tileid="2688" duration="260"/><frame tileid="2722" duration="260"/><frame tileid="2723" duration="260"/><frame tileid="2724" duration="260"/></animation></tile>
 <tile id="2725"><animation><frame tileid="2688" duration="260"/><frame tileid="2725" duration="260"/><frame tileid="2726" duration="260"/><frame tileid="2727" duration="260"/></animation></tile>
 <tile id="2728"><animation><frame tileid="2688" duration="260"/><frame tileid="2728" duration="260"/><frame tileid="2729" duration="260"/><frame tileid="2730" duration="260"/></animation></tile>
 <tile id="2731"><animation><frame tileid="2688" duration="260"/><frame tileid="2731" duration="260"/><frame tileid="2732" duration="260"/><frame tileid="2733" duration="260"/></animation></tile>
 <tile id="2734"><animation><frame tileid="2688" duration="260"/><frame tileid="2734" duration="260"/><frame tileid="2735" duration="260"/><frame tileid="2736" duration="260"/></animation></tile>
 <tile id="2737"><animation><frame tileid="2688" duration="260"/><frame tileid="2737" duration="260"/><frame tileid="2738" duration="260"/><frame tileid="2739" duration="260"/></animation></tile>
 <tile id="2740"><animation><frame tileid="2688" duration="260"/><frame tileid="2740" duration="260"/><frame tileid="2741" duration="260"/><frame tileid="2742" duration="260"/></animation></tile>
 <tile id="2743"><animation><frame tileid="2688" duration="260"/><frame tileid="2743" duration="260"/><frame tileid="2744" duration="260"/><frame tileid="2745" duration="260"/></animation></tile>
 <tile id="2746"><animation><frame tileid="2688" duration="260"/><frame tileid="2746" duration="260"/><frame tileid="2747" duration="260"/><frame tileid="2748" duration="260"/></animation></tile>
 <tile id="2749"><animation><frame tileid="2688" duration="260"/><frame tileid="2749" duration="260"/><frame tileid="2750" duration="260"/><frame tileid="2751" duration="260"/></animation></tile>
 <tile id="2752"><animation><frame tileid="2688" duration="260"/><frame tileid="2752" duration="260"/><frame tileid="2753" duration="260"/><frame tileid="2754" duration="260"/></animation></tile>
 <tile id="2755"><animation><frame tileid="2688" duration="260"/><frame tileid="2755" duration="260"/><frame tileid="2756" duration="260"/><frame tileid="2757" duration="260"/></animation></tile>
 <tile id="2758"><animation><frame tileid="2688" duration="260"/><frame tileid="2758" duration="260"/><frame tileid="2759" duration="260"/><frame tileid="2760" duration="260"/></animation></tile>
 <tile id="2761"><animation><frame tileid="2688" duration="260"/><frame tileid="2761" duration="260"/><frame tileid="2762" duration="260"/><frame tileid="2763" duration="260"/></animation></tile>
 <tile id="2764"><animation><frame tileid="2688" duration="260"/><frame tileid="2764" duration="260"/><frame tileid="2765" duration="260"/><frame tileid="2766" duration="260"/></animation></tile>
 <tile id="2767"><animation><frame tileid="2688" duration="260"/><frame tileid="2767" duration="260"/><frame tileid="2768" duration="260"/><frame tileid="2769" duration="260"/></animation></tile>
 <tile id="2770"><animation><frame tileid="2688" duration="260"/><frame tileid="2770" duration="260"/><frame tileid="2771" duration="260"/><frame tileid="2772" duration="260"/></animation></tile>
 <tile id="2773"><animation><frame tileid="2688" duration="260"/><frame tileid="2773" duration="260"/><frame tileid="2774" duration="260"/><frame tileid="2775" duration="260"/></animation></tile>
 <tile id="2776"><animation><frame tileid="2688" duration="260"/><frame tileid="2776" duration="260"/><frame tileid="2777" duration="260"/><frame tileid="2778" duration="260"/></animation></tile>
 <tile id="2779"><animation><frame tileid="2688" duration="260"/><frame tileid="2779" duration="260"/><frame tileid="2780" duration="260"/><frame tileid="2781" duration="260"/></animation></tile>
 <tile id="2782"><animation><frame tileid="2688" duration="260"/><frame tileid="2782" duration="260"/><frame tileid="2783" duration="260"/><frame tileid="2784" duration="260"/></animation></tile>
 <tile id="2785"><animation><frame tileid="2688" duration="260"/><frame tileid="2785" duration="260"/><frame tileid="2786" duration="260"/><frame tileid="2787" duration="260"/></animation></tile>
 <tile id="2788"><animation><frame tileid="2688" duration="260"/><frame tileid="2788" duration="260"/><frame tileid="2789" duration="260"/><frame tileid="2790" duration="260"/></animation></tile>
 <tile id="2791"><animation><frame tileid="2688" duration="260"/><frame tileid="2791" duration="260"/><frame tileid="2792" duration="260"/><frame tileid="2793" duration="260"/></animation></tile>
 <tile id="2794"><animation><frame tileid="2688" duration="260"/><frame tileid="2794" duration="260"/><frame tileid="2795" duration="260"/><frame tileid="2796" duration="260"/></animation></tile>
 <tile id="2797"><animation><frame tileid="2688" duration="260"/><frame tileid="2797" duration="260"/><frame tileid="2798" duration="260"/><frame tileid="2799" duration="260"/></animation></tile>
 <tile id="2800"><animation><frame tileid="2688" duration="260"/><frame tileid="2800" duration="260"/><frame tileid="2801" duration="260"/><frame tileid="2802" duration="260"/></animation></tile>
 <tile id="2803"><animation><frame tileid="2688" duration="260"/><frame tileid="2803" duration="260"/><frame tileid="2804" duration="260"/><frame tileid="2805" duration="260"/></animation></tile>
 <tile id="2806"><animation><frame tileid="2688" duration="260"/><frame tileid="2806" duration="260"/><frame tileid="2807" duration="260"/><frame tileid="2808" duration="260"/></animation></tile>
 <tile id="2809"><animation><frame tileid="2688" duration="260"/><frame tileid="2809" duration="260"/><frame tileid="2810" duration="260"/><frame tileid="2811" duration="260"/></animation></tile>
 <tile id="2812"><animation><frame tileid="2688" duration="260"/><frame tileid="2812" duration="260"/><frame tileid="2813" duration="260"/><frame tileid="2814" duration="260"/></animation></tile>
 <tile id="2815"><animation><frame tileid="2688" duration="260"/><frame tileid="2815" duration="260"/><frame tileid="2816" duration="260"/><frame tileid="2817" duration="260"/></animation></tile>
 <tile id="2818"><animation><frame tileid="2688" duration="260"/><frame tileid="2818" duration="260"/><frame tileid="2819" duration="260"/><frame tileid="2820" duration="260"/></animation></tile>
 <tile id="2821"><animation><frame tileid="2688" duration="260"/><frame tileid="2821" duration="260"/><frame tileid="2822" duration="260"/><frame tileid="2823" duration="260"/></animation></tile>
 <tile id="2824"><animation><frame tileid="2688" duration="260"/><frame tileid="2824" duration="260"/><frame tileid="2825" duration="260"/><frame tileid="2826" duration="260"/></animation></tile>
 <tile id="2827"><animation><frame tileid="2688" duration="260"/><frame tileid="2827" duration="260"/><frame tileid="2828" duration="260"/><frame tileid="2829" duration="260"/></animation></tile>
 <tile id="2830"><animation><frame tileid="2688" duration="260"/><frame tileid="2830" duration="260"/><frame tileid="2831" duration="260"/><frame tileid="2832" duration="260"/></animation></tile>
 <tile id="2833"><animation><frame tileid="2688" duration="260"/><frame tileid="2833" duration="260"/><frame tileid="2834" duration="260"/><frame tileid="2835" duration="260"/></animation></tile>
 <tile id="2836"><animation><frame tileid="2688" duration="260"/><frame tileid="2836" duration="260"/><frame tileid="2837" duration="260"/><frame tileid="2838" duration="260"/></animation></tile>
 <tile id="2839"><animation><frame tileid="2688" duration="260"/><frame tileid="2839" duration="260"/><frame tileid="2840" duration="260"/><frame tileid="2841" duration="260"/></animation></tile>
 <tile id="2842"><animation><frame tileid="2688" duration="260"/><frame tileid="2842" duration="260"/><frame tileid="2843" duration="260"/><frame tileid="2844" duration="260"/></animation></tile>
 <tile id="2845"><animation><frame tileid="2688" duration="260"/><frame tileid="2845" duration="260"/><frame tileid="2846" duration="260"/><frame tileid="2847" duration="260"/></animation></tile>
 <tile id="2848"><animation><frame tileid="2688" duration="260"/><frame tileid="2848" duration="260"/><frame tileid="2849" duration="260"/><frame tileid="2850" duration="260"/></animation></tile>
 <tile id="2851"><animation><frame tileid="2688" duration="260"/><frame tileid="2851" duration="260"/><frame tileid="2852" duration="260"/><frame tileid="2853" duration="260"/></animation></tile>
 <tile id="2854"><animation><frame tileid="2688" duration="260"/><frame tileid="2854" duration="260"/><frame tileid="2855" duration="260"/><frame tileid="2856" duration="260"/></animation></tile>
 <tile id="2857"><animation><frame tileid="2688" duration="260"/><frame tileid="2857" duration="260"/><frame tileid="2858" duration="260"/><frame tileid="2859" duration="260"/></animation></tile>
 <tile id="2860"><animation><frame tileid="2688" duration="260"/><frame tileid="2860" duration="260"/><frame tileid="2861" duration="260"/><frame tileid="2862" duration="260"/></animation></tile>
 <tile id="2863"><animation><frame tileid="2688" duration="260"/><frame tileid="2863" duration="260"/><frame tileid="2864" duration="260"/><frame tileid="2865" duration="260"/></animation></tile>
 <tile id="2866"><animation><frame tileid="2688" duration="260"/><frame tileid="2866" duration="260"/><frame tileid="2867" duration="260"/><frame tileid="2868" duration="260"/></animation></tile>
 <tile id="2869"><animation><frame tileid="2688" duration="260"/><frame tileid="2869" duration="260"/><frame tileid="2870" duration="260"/><frame tileid="2871" duration="260"/></animation></tile>
 <tile id="2872"><animation><frame tileid="2688" duration="260"/><frame tileid="2872" duration="260"/><frame tileid="2873" duration="260"/><frame tileid="2874" duration="260"/></animation></tile>
 <tile id="2875"><animation><frame tileid="2688" duration="260"/><frame tileid="2875" duration="260"/><frame tileid="2876" duration="260"/><frame tileid="2877" duration="260"/></animation></tile>
 <tile id="2878"><animation><frame tileid="2688" duration="260"/><frame tileid="2878" duration="260"/><frame tileid="2879" duration="260"/><frame tileid="2880" duration="260"/></animation></tile>
 <tile id="2881"><animation><frame tileid="2688" duration="260"/><frame tileid="2881" duration="260"/><frame tileid="2882" duration="260"/><frame tileid="2883" duration="260"/></animation></tile>
 <tile id="2884"><animation><frame tileid="2688" duration="260"/><frame tileid="2884" duration="260"/><frame tileid="2885" duration="260"/><frame tileid="2886" duration="260"/></animation></tile>
 <tile id="2887"><animation><frame tileid="2688" duration="260"/><frame tileid="2887" duration="260"/><frame tileid="2888" duration="260"/><frame tileid="2889" duration="260"/></animation></tile>
 <tile id="2890"><animation><frame tileid="2688" duration="260"/><frame tileid="2890" duration="260"/><frame tileid="2891" duration="260"/><frame tileid="2892" duration="260"/></animation></tile>
 <tile id="2893"><animation><frame tileid="2688" duration="260"/><frame tileid="2893" duration="260"/><frame tileid="2894" duration="260"/><frame tileid="2895" duration="260"/></animation></tile>
 <tile id="2896"><animation><frame tileid="2688" duration="260"/><frame tileid="2896" duration="260"/><frame tileid="2897" duration="260"/><frame tileid="2898" duration="260"/></animation></tile>
 <tile id="2899"><animation><frame tileid="2688" duration="260"/><frame tileid="2899" duration="260"/><frame tileid="2900" duration="260"/><frame tileid="2901" duration="260"/></animation></tile>
 <tile id="2902"><animation><frame tileid="2688" duration="260"/><frame tileid="2902" duration="260"/><frame tileid="2903" duration="260"/><frame tileid="2904" duration="260"/></animation></tile>
 <tile id="2905"><animation><frame tileid="2688" duration="260"/><frame tileid="2905" duration="260"/><frame tileid="2906" duration="260"/><frame tileid="2907" duration="260"/></animation></tile>
 <tile id="2908"><animation><frame tileid="2688" duration="260"/><frame tileid="2908" duration="260"/><frame tileid="2909" duration="260"/><frame tileid="2910" duration="260"/></animation></tile>
 <tile id="2911"><animation><frame tileid="2688" duration="260"/><frame tileid="2911" duration="260"/><frame tileid="2912" duration="260"/><frame tileid="2913" duration="260"/></animation></tile>
 <tile id="2914"><animation><frame tileid="2688" duration="260"/><frame tileid="2914" duration="260"/><frame tileid="2915" duration="260"/><frame tileid="2916" duration="260"/></animation></tile>
 <tile id="2917"><animation><frame tileid="2688" duration="260"/><frame tileid="2917" duration="260"/><frame tileid="2918" duration="260"/><frame tileid="2919" duration="260"/></animation></tile>
 <tile id="2920"><animation><frame tileid="2688" duration="260"/><frame tileid="2920" duration="260"/><frame tileid="2921" duration="260"/><frame tileid="2922" duration="260"/></animation></tile>
 <tile id="2923"><animation><frame tileid="2688" duration="260"/><frame tileid="2923" duration="260"/><frame tileid="2924" duration="260"/><frame tileid="2925" duration="260"/></animation></tile>
 <tile id="2926"><animation><frame tileid="2688" duration="260"/><frame tileid="2926" duration="260"/><frame tileid="2927" duration="260"/><frame tileid="2928" duration="260"/></animation></tile>
 <tile id="2929"><animation><frame tileid="2688" duration="260"/><frame tileid="2929" duration="260"/><frame tileid="2688" duration="260"/><frame tileid="2929" duration="260"/></animation></tile>
 <tile id="2930"><animation><frame tileid="2688" duration="260"/><frame tileid="2930" duration="260"/><frame tileid="2931" duration="260"/><frame tileid="2932" duration="260"/></animation></tile>
 <tile id="2933"><animation><frame tileid="2688" duration="260"/><frame tileid="2933" duration="260"/><frame tileid="2934" duration="260"/><frame tileid="2935" duration="260"/></animation></tile>
 <tile id="2936"><animation><frame tileid="2688" duration="260"/><frame tileid="2936" duration="260"/><frame tileid="2937" duration="260"/><frame tileid="2938" duration="260"/></animation></tile>
 <tile id="2939"><animation><frame tileid="2688" duration="260"/><frame tileid="2939" duration="260"/><frame tileid="2940" duration="260"/><frame tileid="2941" duration="260"/></animation></tile>
 <tile id="2942"><animation><frame tileid="2688" duration="260"/><frame tileid="2942" duration="260"/><frame tileid="2943" duration="260"/><frame tileid="2944" duration="260"/></animation></tile>
 <tile id="2945"><animation><frame tileid="2688" duration="260"/><frame tileid="2945" duration="260"/><frame tileid="2946" duration="260"/><frame tileid="2947" duration="260"/></animation></tile>
 <tile id="2948"><animation><frame tileid="2688" duration="260"/><frame tileid="2948" duration="260"/><frame tileid="2949" duration="260"/><frame tileid="2950" duration="260"/></animation></tile>
 <tile id="2951"><animation><frame tileid="2688" duration="260"/><frame tileid="2951" duration="260"/><frame tileid="2952" duration="260"/><frame tileid="2953" duration="260"/></animation></tile>
 <tile id="2954"><animation><frame tileid="2688" duration="260"/><frame tileid="2954" duration="260"/><frame tileid="2955" duration="260"/><frame tileid="2956" duration="260"/></animation></tile>
 <tile id="2957"><animation><frame tileid="2688" duration="260"/><frame tileid="2957" duration="260"/><frame tileid="2958" duration="260"/><frame tileid="2959" duration="260"/></animation></tile>
 <tile id="2960"><animation><frame tileid="2688" duration="260"/><frame tileid="2960" duration="260"/><frame tileid="2961" duration="260"/><frame tileid="2962" duration="260"/></animation></tile>
 <tile id="2963"><animation><frame tileid="2688" duration="260"/><frame tileid="2963" duration="260"/><frame tileid="2964" duration="260"/><frame tileid="2965" duration="260"/></animation></tile>
 <tile id="2966"><animation><frame tileid="2688" duration="260"/><frame tileid="2966" duration="260"/><frame tileid="2967" duration="260"/><frame tileid="2968" duration="260"/></animation></tile>
 <tile id="2969"><animation><frame tileid="2688" duration="260"/><frame tileid="2969" duration="260"/><frame tileid="2970" duration="260"/><frame tileid="2971" duration="260"/></animation></tile>
 <tile id="2972"><animation><frame tileid="2688" duration="260"/><frame tileid="2972" duration="260"/><frame tileid="2973" duration="260"/><frame tileid="2974" duration="260"/></animation></tile>
 <tile id="2975"><animation><frame tileid="2688" duration="260"/><frame tileid="2975" duration="260"/><frame tileid="2976" duration="260"/><frame tileid="2977" duration="260"/></animation></tile>
 <tile id="2978"><animation><frame tileid="2688" duration="260"/><frame tileid="2978" duration="260"/><frame tileid="2979" duration="260"/><frame tileid="2980" duration="260"/></animation></tile>
 <tile id="2981"><animation><frame tileid="2688" duration="260"/><frame tileid="2981" duration="260"/><frame tileid="2982" duration="260"/><frame tileid="2983" duration="260"/></animation></tile>
 <tile id="2984"><animation><frame tileid="2688" duration="260"/><frame tileid="2984" duration="260"/><frame tileid="2985" duration="260"/><frame tileid="2986" duration="260"/></animation></tile>
 <tile id="2987"><animation><frame tileid="2688" duration="260"/><frame tileid="2987" duration="260"/><frame tileid="2988" duration="260"/><frame tileid="2989" duration="260"/></animation></tile>
 <tile id="2990"><animation><frame tileid="2688" duration="260"/><frame tileid="2990" duration="260"/><frame tileid="2991" duration="260"/><frame tileid="2992" duration="260"/></animation></tile>
 <tile id="2993"><animation><frame tileid="2688" duration="260"/><frame tileid="2993" duration="260"/><frame tileid="2994" duration="260"/><frame tileid="2995" duration="260"/></animation></tile>
 <tile id="2996"><animation><frame tileid="2688" duration="260"/><frame tileid="2996" duration="260"/><frame tileid="2997" duration="260"/><frame tileid="2998" duration="260"/></animation></tile>
 <tile id="2999"><animation><frame tileid="2688" duration="260"/><frame tileid="2999" duration="260"/><frame tileid="3000" duration="260"/><frame tileid="3001" duration="260"/></animation></tile>
 <tile id="3002"><animation><frame tileid="2688" duration="260"/><frame tileid="3002" duration="260"/><frame tileid="3003" duration="260"/><frame tileid="3004" duration="260"/></animation></tile>
 <tile id="3005"><animation><frame tileid="2688" duration="260"/><frame tileid="3005" duration="260"/><frame tileid="3006" duration="260"/><frame tileid="3007" duration="260"/></animation></tile>
 <tile id="3008"><animation><frame tileid="2688" duration="260"/><frame tileid="3008" duration="260"/><frame tileid="3009" duration="260"/><frame tileid="3010" duration="260"/></animation></tile>
 <tile id="3011"><animation><frame tileid="2688" duration="260"/><frame tileid="3011" duration="260"/><frame tileid="3012" duration="260"/><frame tileid="3013" duration="260"/></animation></tile>
 <tile id="3014"><animation><frame tileid="2688" duration="260"/><frame tileid="3014" duration="260"/><frame tileid="3015" duration="260"/><frame tileid="3016" duration="260"/></animation></tile>
 <tile id="3017"><animation><frame tileid="2688" duration="260"/><frame tileid="3017" duration="260"/><frame tileid="3018" duration="260"/><frame tileid="3019" duration="260"/></animation></tile>
 <tile id="3020"><animation><frame tileid="2688" duration="260"/><frame tileid="3020" duration="260"/><frame tileid="3021" duration="260"/><frame tileid="3022" duration="260"/></animation></tile>
 <tile id="3023"><animation><frame tileid="2688" duration="260"/><frame tileid="3023" duration="260"/><frame tileid="3024" duration="260"/><frame tileid="3025" duration="260"/></animation></tile>
 <tile id="3026"><animation><frame tileid="2688" duration="260"/><frame tileid="3026" duration="260"/><frame tileid="3027" duration="260"/><frame tileid="3028" duration="260"/></animation></tile>
 <tile id="3029"><animation><frame tileid="2688" duration="260"/><frame tileid="3029" duration="260"/><frame tileid="3030" duration="260"/><frame tileid="3031" duration="260"/></animation></tile>
 <tile id="3032"><animation><frame tileid="2688" duration="260"/><frame tileid="3032" duration="260"/><frame tileid="3033" duration="260"/><frame tileid="3034" duration="260"/></animation></tile>
 <tile id="3035"><animation><frame tileid="2688" duration="260"/><frame tileid="3035" duration="260"/><frame tileid="3036" duration="260"/><frame tileid="3037" duration="260"/></animation></tile>
 <tile id="3038"><animation><frame tileid="2688" duration="260"/><frame tileid="3038" duration="260"/><frame tileid="3039" duration="260"/><frame tileid="3040" duration="260"/></animation></tile>
 <tile id="3041"><animation><frame tileid="2688" duration="260"/><frame tileid="3041" duration="260"/><frame tileid="2688" duration="260"/><frame tileid="3042" duration="260"/></animation></tile>
 <tile id="3043"><animation><frame tileid="2688" duration="260"/><frame tileid="3043" duration="260"/><frame tileid="3044" duration="260"/><frame tileid="3045" duration="260"/></animation></tile>
 <tile id="3046"><animation><frame tileid="2688" duration="260"/><frame tileid="3046" duration="260"/><frame tileid="3047" duration="260"/><frame tileid="3048" duration="260"/></animation></tile>
 <tile id="3049"><animation><frame tileid="2688" duration="260"/><frame tileid="3049" duration="260"/><frame tileid="3050" duration="260"/><frame tileid="3051" duration="260"/></animation></tile>
 <tile id="3052"><animation><frame tileid="2688" duration="260"/><frame tileid="3052" duration="260"/><frame tileid="3053" duration="260"/><frame tileid="3054" duration="260"/></animation></tile>
 <tile id="3055"><animation><frame tileid="2688" duration="260"/><frame tileid="3055" duration="260"/><frame tileid="3056" duration="260"/><frame tileid="3057" duration="260"/></animation></tile>
 <tile id="3058"><animation><frame tileid="2688" duration="260"/><frame tileid="3058" duration="260"/><frame tileid="3059" duration="260"/><frame tileid="3060" duration="260"/></animation></tile>
 <tile id="3061"><animation><frame tileid="2688" duration="260"/><frame tileid="3061" duration="260"/><frame tileid="3062" duration="260"/><frame tileid="3063" duration="260"/></animation></tile>
 <tile id="3064"><animation><frame tileid="2688" duration="260"/><frame tileid="3064" duration="260"/><frame tileid="3065" duration="260"/><frame tileid="3066" duration="260"/></animation></tile>
 <tile id="3067"><animation><frame tileid="2688" duration="260"/><frame tileid="3067" duration="260"/><frame tileid="3068" duration="260"/><frame tileid="3069" duration="260"/></animation></tile>
 <tile id="3070"><animation><frame tileid="2688" duration="260"/><frame tileid="3070" duration="260"/><frame tileid="3071" duration="260"/><frame tileid="3072" duration="260"/></animation></tile>
 <tile id="3073"><animation><frame tileid="2688" duration="260"/><frame tileid="3073" duration="260"/><frame tileid="3074" duration="260"/><frame tileid="3075" duration="260"/></animation></tile>
 <tile id="3076"><animation><frame tileid="2688" duration="260"/><frame tileid="3076" duration="260"/><frame tileid="3077" duration="260"/><frame tileid="3078" duration="260"/></animation></tile>
 <tile id="3079"><animation><frame tileid="2688" duration="260"/><frame tileid="3079" duration="260"/><frame tileid="3080" duration="260"/><frame tileid="3081" duration="260"/></animation></tile>
 <tile id="3082"><animation><frame tileid="2688" duration="260"/><frame tileid="3082" duration="260"/><frame tileid="3083" duration="260"/><frame tileid="3084" duration="260"/></animation></tile>
 <tile id="3085"><animation><frame tileid="2688" duration="260"/><frame tileid="3085" duration="260"/><frame tileid="3086" duration="260"/><frame tileid="3087" duration="260"/></animation></tile>
 <tile id="3088"><animation><frame tileid="2688" duration="260"/><frame tileid="3088" duration="260"/><frame tileid="3089" duration="260"/><frame tileid="3090" duration="260"/></animation></tile>
 <tile id="3091"><animation><frame tileid="2688" duration="260"/><frame tileid="3091" duration="260"/><frame tileid="3092" duration="260"/><frame tileid="3093" duration="260"/></animation></tile>
 <tile id="3094"><animation><frame tileid="2688" duration="260"/><frame tileid="3094" duration="260"/><frame tileid="3095" duration="260"/><frame tileid="3096" duration="260"/></animation></tile>
 <tile id="3097"><animation><frame tileid="2688" duration="260"/><frame tileid="3097" duration="260"/><frame tileid="3098" duration="260"/><frame tileid="3099" duration="260"/></animation></tile>
 <tile id="3100"><animation><frame tileid="2688" duration="260"/><frame tileid="3100" duration="260"/><frame tileid="3101" duration="260"/><frame tileid="3102" duration="260"/></animation></tile>
 <tile id="3103"><animation><frame tileid="2688" duration="260"/><frame tileid="3103" duration="260"/><frame tileid="3104" duration="260"/><frame tileid="3105" duration="260"/></animation></tile>
 <tile id="3106"><animation><frame tileid="2688" duration="260"/><frame tileid="3106" duration="260"/><frame tileid="3107" duration="260"/><frame tileid="3108" duration="260"/></animation></tile>
 <tile id="3109"><animation><frame tileid="2688" duration="260"/><frame tileid="3109" duration="260"/><frame tileid="3110" duration="260"/><frame tileid="3111" duration="260"/></animation></tile>
 <tile id="3112"><animation><frame tileid="2688" duration="260"/><frame tileid="3112" duration="260"/><frame tileid="3113" duration="260"/><frame tileid="3114" duration="260"/></animation></tile>
 <tile id="3115"><animation><frame tileid="2688" duration="260"/><frame tileid="3115" duration="260"/><frame tileid="3116" duration="260"/><frame tileid="3117" duration="260"/></animation></tile>
 <tile id="3118"><animation><frame tileid="2688" duration="260"/><frame tileid="3118" duration="260"/><frame tileid="3119" duration="260"/><frame tileid="3120" duration="260"/></animation></tile>
 <tile id="3121"><animation><frame tileid="2688" duration="260"/><frame tileid="3121" duration="260"/><frame tileid="3122" duration="260"/><frame tileid="3123" duration="260"/></animation></tile>
 <tile id="3124"><animation><frame tileid="2688" duration="260"/><frame tileid="3124" duration="260"/><frame tileid="3125" duration="260"/><frame tileid="3126" duration="260"/></animation></tile>
 <tile id="3127"><animation><frame tileid="2688" duration="260"/><frame tileid="3127" duration="260"/><frame tileid="3128" duration="260"/><frame tileid="3129" duration="260"/></animation></tile>
 <tile id="3130"><animation><frame tileid="2688" duration="260"/><frame tileid="3130" duration="260"/><frame tileid="3131" duration="260"/><frame tileid="3132" duration="260"/></animation></tile>
 <tile id="3133"><animation><frame tileid="2688" duration="260"/><frame tileid="3133" duration="260"/><frame tileid="3134" duration="260"/><frame tileid="3135" duration="260"/></animation></tile>
 <tile id="3136"><animation><frame tileid="2688" duration="260"/><frame tileid="3136" duration="260"/><frame tileid="3137" duration="260"/><frame tileid="3138" duration="260"/></animation></tile>
 <tile id="3139"><animation><frame tileid="2688" duration="260"/><frame tileid="3139" duration="260"/><frame tileid="3140" duration="260"/><frame tileid="3141" duration="260"/></animation></tile>
 <tile id="3142"><animation><frame tileid="2688" duration="260"/><frame tileid="3142" duration="260"/><frame tileid="3143" duration="260"/><frame tileid="3144" duration="260"/></animation></tile>
 <tile id="3145"><animation><frame tileid="2688" duration="260"/><frame tileid="3145" duration="260"/><frame tileid="3146" duration="260"/><frame tileid="3147" duration="260"/></animation></tile>
 <tile id="3148"><animation><frame tileid="2688" duration="260"/><frame tileid="3148" duration="260"/><frame tileid="3149" duration="260"/><frame tileid="3150" duration="260"/></animation></tile>
 <tile id="3151"><animation><frame tileid="2688" duration="260"/><frame tileid="3151" duration="260"/><frame tileid="3152" duration="260"/><frame tileid="3153" duration="260"/></animation></tile>
 <tile id="3154"><animation><frame tileid="2688" duration="260"/><frame tileid="3154" duration="260"/><frame tileid="3155" duration="260"/><frame tileid="3156" duration="260"/></animation></tile>
 <tile id="3157"><animation><frame tileid="2688" duration="260"/><frame tileid="3157" duration="260"/><frame tileid="3158" duration="260"/><frame tileid="3159" duration="260"/></animation></tile>
 <tile id="3160"><animation><frame tileid="2688" duration="260"/><frame tileid="3160" duration="260"/><frame tileid="3161" duration="260"/><frame tileid="3162" duration="260"/></animation></tile>
 <tile id="3163"><animation><frame tileid="2688" duration="260"/><frame tileid="3163" duration="260"/><frame tileid="3164" duration="260"/><frame tileid="3165" duration="260"/></animation></tile>
 <tile id="3166"><animation><frame tileid="2688" duration="260"/><frame tileid="3166" duration="260"/><frame tileid="3167" duration="260"/><frame tileid="3168" duration="260"/></animation></tile>
 <tile id="3169"><animation><frame tileid="2688" duration="260"/><frame tileid="3169" duration="260"/><frame tileid="3170" duration="260"/><frame tileid="3171" duration="260"/></animation></tile>
 <tile id="3172"><animation><frame tileid="2688" duration="260"/><frame tileid="3172" duration="260"/><frame tileid="3173" duration="260"/><frame tileid="3174" duration="260"/></animation></tile>
 <tile id="3175"><animation><frame tileid="2688" duration="260"/><frame tileid="3175" duration="260"/><frame tileid="3176" duration="260"/><frame tileid="3177" duration="260"/></animation></tile>
 <tile id="3178"><animation><frame tileid="2688" duration="260"/><frame tileid="3178" duration="260"/><frame tileid="3179" duration="260"/><frame tileid="3180" duration="260"/></animation></tile>
 <tile id="3181"><animation><frame tileid="2688" duration="260"/><frame tileid="3181" duration="260"/><frame tileid="3182" duration="260"/><frame tileid="3183" duration="260"/></animation></tile>
 <tile id="3184"><animation><frame tileid="2688" duration="260"/><frame tileid="3184" duration="260"/><frame tileid="3185" duration="260"/><frame tileid="3186" duration="260"/></animation></tile>
 <tile id="3187"><animation><frame tileid="2688" duration="260"/><frame tileid="3187" duration="260"/><frame tileid="3188" duration="260"/><frame tileid="3189" duration="260"/></animation></tile>
 <tile id="3190"><animation><frame tileid="2688" duration="260"/><frame tileid="3190" duration="260"/><frame tileid="3191" duration="260"/><frame tileid="3192" duration="260"/></animation></tile>
 <tile id="3193"><animation><frame tileid="2688" duration="260"/><frame tileid="3193" duration="260"/><frame tileid="3194" duration="260"/><frame tileid="3195" duration="260"/></animation></tile>
 <tile id="3196"><animation><frame tileid="2688" duration="260"/><frame tileid="3196" duration="260"/><frame tileid="3197" duration="260"/><frame tileid="3198" duration="260"/></animation></tile>
 <tile id="3199"><animation><frame tileid="2688" duration="260"/><frame tileid="3199" duration="260"/><frame tileid="3200" duration="260"/><frame tileid="3201" duration="260"/></animation></tile>
 <tile id="3202"><animation><frame tileid="2688" duration="260"/><frame tileid="3202" duration="260"/><frame tileid="3203" duration="260"/><frame tileid="3204" duration="260"/></animation></tile>
 <tile id="3205"><animation><frame tileid="2688" duration="260"/><frame tileid="3205" duration="260"/><frame tileid="3206" duration="260"/><frame tileid="3207" duration="260"/></animation></tile>
 <tile id="3208"><animation><frame tileid="2688" duration="260"/><frame tileid="3208" duration="260"/><frame tileid="3209" duration="260"/><frame tileid="3210" duration="260"/></animation></tile>
 <tile id="3211"><animation><frame tileid="2688" duration="260"/><frame tileid="3211" duration="260"/><frame tileid="3212" duration="260"/><frame tileid="3213" duration="260"/></animation></tile>
 <tile id="3214"><animation><frame tileid="2688" duration="260"/><frame tileid="3214" duration="260"/><frame tileid="3215" duration="260"/><frame tileid="3216" duration="260"/></animation></tile>
 <tile id="3217"><animation><frame tileid="2688" duration="260"/><frame tileid="3217" duration="260"/><frame tileid="3218" duration="260"/><frame tileid="3219" duration="260"/></animation></tile>
 <tile id="3220"><animation><frame tileid="2688" duration="260"/><frame tileid="3220" duration="260"/><frame tileid="3221" duration="260"/><frame tileid="3222" duration="260"/></animation></tile>
 <tile id="3223"><animation><frame tileid="2688" duration="260"/><frame tileid="3223" duration="260"/><frame tileid="3224" duration="260"/><frame tileid="3225" duration="260"/></animation></tile>
 <tile id="3226"><animation><frame tileid="2688" duration="260"/><frame tileid="3226" duration="260"/><frame tileid="3227" duration="260"/><frame tileid="3228" duration="260"/></animation></tile>
 <tile id="3229"><animation><frame tileid="2688" duration="260"/><frame tileid="3229" duration="260"/><frame tileid="3230" duration="260"/><frame tileid="3231" duration="260"/></animation></tile>
 <tile id="3232"><animation><frame tileid="2688" duration="260"/><frame tileid="3232" duration="260"/><frame tileid="3233" duration="260"/><frame tileid="3234" duration="260"/></animation></tile>
 <tile id="3235"><animation><frame tileid="2688" duration="260"/><frame tileid="3235" duration="260"/><frame tileid="3236" duration="260"/><frame tileid="3237" duration="260"/></animation></tile>
 <tile id="3238"><animation><frame tileid="2688" duration="260"/><frame tileid="3238" duration="260"/><frame tileid="3239" duration="260"/><frame tileid="3240" duration="260"/></animation></tile>
 <tile id="3241"><animation><frame tileid="2688" duration="260"/><frame tileid="3241" duration="260"/><frame tileid="3242" duration="260"/><frame tileid="3243" duration="260"/></animation></tile>
 <tile id="3244"><animation><frame tileid="2688" duration="260"/><frame tileid="3244" duration="260"/><frame tileid="3245" duration="260"/><frame tileid="3246" duration="260"/></animation></tile>
 <tile id="3247"><animation><frame tileid="2688" duration="260"/><frame tileid="3247" duration="260"/><frame tileid="3248" duration="260"/><frame tileid="3249" duration="260"/></animation></tile>
 <tile id="3250"><animation><frame tileid="2688" duration="260"/><frame tileid="3250" duration="260"/><frame tileid="3251" duration="260"/><frame tileid="3252" duration="260"/></animation></tile>
 <tile id="3253"><animation><frame tileid="2688" duration="260"/><frame tileid="3253" duration="260"/><frame tileid="3254" duration="260"/><frame tileid="3255" duration="260"/></animation></tile>
 <tile id="3256"><animation><frame tileid="2688" duration="260"/><frame tileid="3256" duration="260"/><frame tileid="3257" duration="260"/><frame tileid="3258" duration="260"/></animation></tile>
 <tile id="3261" type="block"/>
 <tile id="3262" type="overlay"/>
 <tile id="3263" type="overlay"/>
 <tile id="3264" type="overlay"/>
 <tile id="3265" type="overlay"/>
 <tile id="3266" type="overlay"/>
 <tile id="3267" type="overlay"/>
 <tile id="3268" type="overlay"/>
 <tile id="3269" type="overlay"/>
 <tile id="3270" type="overlay"/>
 <tile id="3271" type="overlay"/>
 <tile id="3272" type="overlay"/>
 <tile id="3273" type="overlay"/>
 <tile id="3274" type="overlay"/>
 <tile id="3275" type="overlay"/>
 <tile id="3276" type="overlay"/>
 <tile id="3277" type="overlay"/>
 <tile id="3278" type="overlay"/>
 <tile id="3279" type="overlay"/>
 <tile id="3280" type="overlay"/>
 <tile id="3281" type="overlay"/>
 <tile id="3282" type="overlay"/>
 <tile id="3283" type="overlay"/>
 <tile id="3284" type="overlay"/>
 <tile id="3285" type="overlay"/>
 <tile id="3286" type="overlay"/>
 <tile id="3287" type="overlay"/>
 <tile id="3288" type="overlay"/>
 <tile id="3289" type="overlay"/>
 <tile id="3290" type="overlay"/>
 <tile id="3291" type="overlay"/>
 <tile id="3292" type="overlay"/>
 <tile id="3293" type="overlay"/>
 <tile id="3294" type="overlay"/>
 <tile id="3295" type="overlay"/>
 <tile id="3296" type="overlay"/>
 <tile id="3297" type="overlay"/>
 <tile id="3298" type="overlay"/>
 <tile id="3299" type="overlay"/>
 <tile id="3300" type="overlay"/>
 <tile id="3301" type="overlay"/>
 <tile id="3302" type="overlay"/>
 <tile id="3303" type="overlay"/>
 <tile id="3304" type="overlay"/>
 <tile id="3305" type="overlay"/>
 <tile id="3306" type="overlay"/>
 <tile id="3307" type="overlay"/>
 <tile id="3308" type="overlay"/>
 <tile id="3309" type="overlay"/>
 <tile id="3310" type="overlay"/>
 <tile id="3311" type="overlay"/>
 <tile id="3312" type="overlay"/>
 <tile id="3313" type="overlay"/>
 <tile id="3314" type="overlay"/>
 <tile id="3315" type="overlay"/>
 <tile id="3316" type="overlay"/>
 <tile id="3317" type="overlay"/>
 <tile id="3318" type="overlay"/>
 <tile id="3319" type="overlay"/>
 <tile id="3320" type="overlay"/>
 <tile id="3321" type="overlay"/>
 <tile id="3322" type="overlay"/>
 <tile id="3323" type="overlay"/>
 <tile id="3324" type="overlay"/>
 <tile id="3325" type="overlay"/>
 <tile id="3326" type="overlay"/>
 <tile id="3327" type="overlay"/>
 <tile id="3328" type="overlay"/>
 <tile id="3329" type="overlay"/>
 <tile id="3330" type="overlay"/>
 <tile id="3331" type="overlay"/>
 <tile id="3332" type="overlay"/>
 <tile id="3333" type="overlay"/>
 <tile id="3334" type="overlay"/>
 <tile id="3335" type="overlay"/>
 <tile id="3336" type="overlay"/>
 <tile id="3337" type="overlay"/>
 <tile id="3338" type="overlay"/>
 <tile id="3339" type="overlay"/>
 <tile id="3340" type="overlay"/>
 <tile id="3341" type="overlay"/>
 <tile id="3342" type="overlay"/>
 <tile id="3343" type="overlay"/>
 <tile id="3344" type="overlay"/>
 <tile id="3345" type="overlay"/>
 <tile id="3346" type="overlay"/>
 <tile id="3347" type="overlay"/>
 <tile id="3348" type="overlay"/>
 <tile id="3349" type="overlay"/>
 <tile id="3350" type="overlay"/>
 <tile id="3351" type="overlay"/>
 <tile id="3352" type="overlay"/>
 <tile id="3353" type="overlay"/>
 <tile id="3354" type="overlay"/>
 <tile id="3355" type="overlay"/>
 <tile id="3356" type="overlay"/>
 <tile id="3357" type="overlay"/>
 <tile id="3358" type="overlay"/>
 <tile id="3359" type="overlay"/>
 <tile id="3360" type="overlay"/>
 <tile id="3361" type="overlay"/>
 <tile id="3362" type="overlay"/>
 <tile id="3363" type="overlay"/>
 <tile id="3364" type="overlay"/>
</tileset>
